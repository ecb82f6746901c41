import { Path, Svg } from 'react-native-svg';

/** The pointed end of a price tag, with its hole; its right edge joins the tag. */
export function TagPoint({ height, color }: { height: number; color: string }) {
  return (
    <Svg width={height / 2} height={height} viewBox="0 0 12 24">
      <Path
        d="M12 0H6.2Q5 0 4.3 1L.6 10.6Q0 12 .6 13.4L4.3 23Q5 24 6.2 24H12ZM5.5 12a2 2 0 1 0 4 0a2 2 0 1 0-4 0Z"
        fill={color}
        fillRule="evenodd"
      />
    </Svg>
  );
}
