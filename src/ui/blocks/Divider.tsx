/*
 * Draws a hairline across the full width, hidden from screen readers, with vertical margins only
 * if `spacing` is given.
 */
import { View } from 'react-native';

const ROOM = { sm: 'my-sm', md: 'my-md', lg: 'my-lg' };

export function Divider({ spacing }: { spacing?: keyof typeof ROOM }) {
  return (
    <View aria-hidden className={`h-stroke-hair w-full flex-none bg-app-border ${spacing ? ROOM[spacing] : ''}`} />
  );
}
