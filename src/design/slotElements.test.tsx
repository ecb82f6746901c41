/*
 * Checks the keys that `slotElements` gives to plain, nested and unkeyed children.
 */
import { Fragment, isValidElement } from 'react';
import { View } from 'react-native';

import { slotElements } from '@/design/slotElements';

const keysOf = (first: boolean) =>
  slotElements([
    first && <View key="first" />,
    <Fragment key="more">
      <View />
      {null}
      <>
        <View />
      </>
    </Fragment>,
    <>
      <View />
    </>,
  ]).map((slot) => isValidElement(slot) && slot.key);

test('every child keeps its own key, also in a fragment and when others are removed', () => {
  const keys = keysOf(true);
  expect(new Set(keys).size).toBe(4);
  // A `false` child is dropped but still takes up its position, so the unkeyed fragment after it
  // gets the same key.
  expect(keysOf(false)).toEqual(keys.slice(1));
});
