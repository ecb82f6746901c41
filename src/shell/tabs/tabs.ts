import type { IconType } from '@/design/feedback/ToneIcon';
import type { Section } from '@/shell/tabs/sections';

/** `holds` lists the sections without a tab of their own that belong to this tab. */
export type TabItem = Section & { icon: IconType; holds?: string[] };

export type TabSet = { tabs?: TabItem[]; select: (section: string) => void };

/** A page's tabs, and where its back button leads if there is no page to go back to. */
export type ScreenPlace = {
  tabs?: TabItem[];
  onTabSelect?: (section: string) => void;
  activeTab?: string;
  back?: string;
};

export const ownsScreen = ({ key, holds }: TabItem, section: string | undefined) =>
  section !== undefined && (section === key || !!holds?.includes(section));
