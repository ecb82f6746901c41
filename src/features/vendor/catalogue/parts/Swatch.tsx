import { View } from 'react-native';

export function Swatch({ color }: { color: string }) {
  return (
    <View
      className="h-dot-lg w-dot-lg shrink-0 rounded-full border-hair border-app-border"
      style={{ backgroundColor: color }}
    />
  );
}
