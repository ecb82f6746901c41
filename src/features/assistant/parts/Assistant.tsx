/*
 * Draws the helper's face with at most one bubble beside it, and the sheet for questions once its
 * code has loaded. `useHelper` decides what is said, and a tapped remark comes back through
 * `follow`, which can lead to the cart, to a product or to a search. The search is held here
 * rather than in the sheet, because the face shows its mood and a remark can submit a question
 * before the sheet exists.
 */
import X from 'lucide-react-native/icons/x';
import { useState } from 'react';
import { View } from 'react-native';

import { useAssistantSearch } from '@/api/useAssistantSearch';
import { useTranslation } from '@/core/format/translation';
import { usePath } from '@/core/router';
import { IconButton } from '@/design/buttons/IconButton';
import { Press } from '@/design/buttons/Press';
import { Pressable } from '@/design/buttons/Pressable';
import { Caption } from '@/design/Caption';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { FOCUS_RING } from '@/design/tokens/paints';
import { useHelper } from '@/features/assistant/model/useHelper';
import { type HelperRemark, moodOf } from '@/features/assistant/rules/remarks';
import { Mascot } from '@/mascot/Mascot';
import { HELPER_FACE, HELPER_SEED } from '@/mascot/moods';
import { CART_SECTION } from '@/shell/frame/dock';
import { customerHref, productHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { useReach } from '@/shell/navigation/useReach';
import { Rise } from '@/ui/effects/Rise';
import { useLazyComponent } from '@/ui/model/useLazyComponent';

/**
 * The small bottom-right corner points to the face, which stands to the right of the bubble.
 */
const BUBBLE = 'max-w-column-xxl rounded-lg rounded-br-[4px] border border-app-border bg-app-surface shadow-md';

/**
 * The dynamic import puts off loading the sheet until `load` is called. `then` picks the named
 * export.
 */
const fetchSheet = () => import('@/features/assistant/parts/QuestionSheet').then(({ QuestionSheet }) => QuestionSheet);

/** The shopping assistant: its face, its speech bubble, and the sheet for questions. */
export function Assistant() {
  const { t } = useTranslation();
  const { push } = useGuardedRouter();
  const reach = useReach();
  const path = usePath();
  const { Component: QuestionSheet, load } = useLazyComponent(fetchSheet);
  const [opened, setOpened] = useState(false);
  // A tap sets `opened` before the sheet's code has arrived. Waiting for both keeps the helper
  // talking during a slow or failed load, when there is no sheet to see.
  const busy = opened && QuestionSheet !== undefined;
  const search = useAssistantSearch();
  const { speaking, nudging, quiet, answer } = useHelper(busy);

  // Opening the sheet also dismisses the nudge, whichever way it was opened.
  const open = () => {
    quiet();
    setOpened(true);
    void load();
  };
  // Without the reset, `opened` would stay true and the sheet would still be open after the
  // navigation.
  const visit = (slug: string) => {
    setOpened(false);
    push(productHref(slug));
  };
  const follow = (line: HelperRemark) => {
    // This clears the remark and, for `proceed`, calls the screen's step before `reach` switches
    // to the cart. A step made with `useProceed` is merely noted while its screen is out of focus,
    // and runs when the cart comes to the front. The result is null except for similar products,
    // where it carries the product's name as the question and its id as `besides`.
    const wanted = answer(line);
    if (line.action === 'proceed' && path !== customerHref(CART_SECTION)) reach(customerHref(CART_SECTION));
    if (line.slug) visit(line.slug);
    if (!wanted) return;
    open();
    search.submit(wanted.question, wanted.besides);
  };

  // A remark takes precedence over the nudge, and its mood over that of the search. `box-none`
  // lets touches on the empty parts of the row pass to the screen beneath.
  return (
    <HStack pointerEvents="box-none" className="max-w-full items-end gap-sm">
      {speaking && (
        <View className="shrink">
          <Rise quick of={speaking.slug ?? speaking.key}>
            <Pressable role="button" onPress={() => follow(speaking)} className={`px-md py-sm ${BUBBLE}`}>
              <Text size="label">{t(speaking.key, { product: speaking.product ?? '' })}</Text>
            </Pressable>
          </Rise>
        </View>
      )}
      {nudging && !busy && !speaking && <NudgeBubble onOpen={open} onClose={quiet} />}
      <Press
        role="button"
        aria-label={t('assistant:open')}
        onPress={open}
        className={`rounded-full shadow-md ${FOCUS_RING}`}
      >
        <Mascot
          seed={HELPER_SEED}
          size={HELPER_FACE}
          mood={speaking?.mood ?? moodOf(search.pending, search.understood)}
          lively={speaking !== undefined}
        />
      </Press>
      {QuestionSheet && <QuestionSheet open={busy} search={search} onClose={() => setOpened(false)} onVisit={visit} />}
    </HStack>
  );
}

/**
 * The text and the cross are separate buttons, so closing doesn't open the sheet. Both end the
 * nudge, since `open` calls `quiet` too.
 */
function NudgeBubble({ onOpen, onClose }: { onOpen: () => void; onClose: () => void }) {
  const { t } = useTranslation();
  return (
    <View className="shrink">
      <Rise of="nudge">
        <HStack className={`items-center pr-sm ${BUBBLE}`}>
          <Pressable role="button" onPress={onOpen} className="shrink px-md py-sm">
            <Text size="label">{t('assistant:nudgeTitle')}</Text>
            <Caption>{t('assistant:nudgeBody')}</Caption>
          </Pressable>
          <IconButton size="dense" icon={X} label={t('close')} onPress={onClose} />
        </HStack>
      </Rise>
    </View>
  );
}
