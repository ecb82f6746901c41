import type { IconType } from '@/design/feedback/ToneIcon';
import type { Section } from '@/shell/tabs/sections';

/** `holds` names the sections without a tab of their own that this one stands for. */
export type TabItem = Section & { icon: IconType; holds?: string[] };

export type TabSet = { tabs?: TabItem[]; select: (section: string) => void };

/** Where a page stands, for the frame that it is drawn in: its tabs, and the page that its back button falls back to. */
export type ScreenPlace = {
  tabs?: TabItem[];
  onTabSelect?: (section: string) => void;
  activeTab?: string;
  back?: string;
};

export const ownsScreen = ({ key, holds }: TabItem, section: string | undefined) =>
  section !== undefined && (section === key || !!holds?.includes(section));
