/** An option that a store adds to a list; `tone` names the colour that was last picked for it. */
type OwnOptionDraft = { label: string; swatch: string | null; tone: string };

export const BLANK_OPTION: OwnOptionDraft = { label: '', swatch: null, tone: '' };

/** The label is the colour's name until the store types another. */
export function withTone(draft: OwnOptionDraft, swatch: string | null, name: string | null): OwnOptionDraft {
  const tone = name ?? '';
  const follows = !draft.label.trim() || draft.label === draft.tone;
  return { label: follows ? tone : draft.label, swatch, tone };
}
