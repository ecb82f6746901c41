import type { PublicConfig } from '@/api/types/publicConfig';
import type { Translate } from '@/core/format/translation';
import { BRAND_VALUES } from '@/design/tokens/brand';

/** The guide's topics, with the icon of each step. */
const GLYPHS = {
  regret: { one: 'clock', two: 'packageCheck', three: 'truck' },
  defect: { one: 'camera', two: 'scanSearch', three: 'truck' },
  store: { one: 'message', two: 'scanSearch', three: 'packageCheck' },
  how: { one: 'package', two: 'camera', three: 'message' },
  refund: { one: 'truck', two: 'scanSearch', three: 'money' },
  cancel: { one: 'clock', two: 'package', three: 'message' },
} as const;

const STEPS = ['one', 'two', 'three'] as const;
type Step = (typeof STEPS)[number];

export type SupportRule = keyof typeof GLYPHS;
export type SupportGlyph = (typeof GLYPHS)[SupportRule][Step];
export type SupportValues = ReturnType<typeof supportValues>;
export type SupportRuleDetail = ReturnType<typeof detailOf>;

type PurchaseProtection = {
  kind: 'regret' | 'defect' | 'pin' | 'onePayment';
  text: string;
  /** The topic that a tap opens. */
  rule: SupportRule | null;
};

/** The values for the placeholders in the guide's texts. */
export const supportValues = (config?: PublicConfig) => ({
  ...BRAND_VALUES,
  hours: config?.return_window_hours ?? 0,
  photos: config?.return_photos ?? 0,
});

export function purchaseProtections(t: Translate, { hours }: SupportValues, singleStore: boolean) {
  const rows: (PurchaseProtection | false)[] = [
    hours > 0 && { kind: 'regret', text: t('product:trust.regret', { count: hours }), rule: 'regret' },
    { kind: 'defect', text: t('product:trust.defect'), rule: 'defect' },
    { kind: 'pin', text: t('cart:assurance.pin'), rule: null },
    !singleStore && { kind: 'onePayment', text: t('cart:assurance.onePayment'), rule: null },
  ];
  return rows.filter((row) => row !== false);
}

export const supportDetails = (t: Translate, values: SupportValues) => ({
  regret: detailOf(t, 'regret', values),
  defect: detailOf(t, 'defect', values),
  store: detailOf(t, 'store', values),
  how: detailOf(t, 'how', values),
  refund: detailOf(t, 'refund', values),
  cancel: detailOf(t, 'cancel', values),
});

function detailOf(t: Translate, rule: SupportRule, values: SupportValues) {
  const text = (part: keyof typeof STORE_TEXTS) =>
    t(rule === 'store' ? STORE_TEXTS[part] : `support:guide.detail.${rule}.${part}`, values);
  return {
    title: text('title'),
    intro: text('intro'),
    steps: STEPS.map((step) => ({ glyph: GLYPHS[rule][step], title: text(`${step}Title`), body: text(step) })),
  };
}

const STORE_TEXTS = {
  title: 'support:guide.promiseTitle',
  intro: 'support:guide.promiseIntro',
  oneTitle: 'support:guide.promiseOneTitle',
  one: 'support:guide.promiseOne',
  twoTitle: 'support:guide.promiseTwoTitle',
  two: 'support:guide.promiseTwo',
  threeTitle: 'support:guide.promiseThreeTitle',
  three: 'support:guide.promiseThree',
} as const;
