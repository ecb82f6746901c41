import type { ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';
import { Circle, Path, Svg } from 'react-native-svg';

import type { FaceMark, FaceOptions } from '@/mascot/face';

export type FaceProps = FaceOptions & FaceCanvasProps & { name: string };

type FaceCanvasProps = ViewProps & {
  size: number;
  /** For screen readers, which skip a face without it. */
  title?: string;
};

/** Separates the options of the face from the props of its canvas. */
export function sortFaceProps(props: FaceProps) {
  const { name, normalize, traits, hue, tone, contrast, palette, background, expression, ...canvas } = props;
  const options: FaceOptions = { normalize, traits, hue, tone, contrast, palette, background, expression };
  return { name, options, canvas };
}

/** The square a face is drawn in. */
export function FaceCanvas({ size, title, style, ...props }: FaceCanvasProps) {
  const spoken = title ? ({ accessible: true, role: 'img', 'aria-label': title } as const) : { 'aria-hidden': true };
  return <View {...spoken} {...props} style={[{ width: size, height: size }, style]} />;
}

type FaceLayerProps = {
  size: number;
  /** The part of the drawing that the layer contains: a smaller layer is cheaper to move. */
  around?: { cx: number; cy: number; r: number };
  children: ReactNode;
};

/** One layer of the drawing, which is 100 units wide and high. */
export function FaceLayer({ size, around = { cx: 50, cy: 50, r: 50 }, children }: FaceLayerProps) {
  const { cx, cy, r } = around;
  const [left, top, width] = [cx - r, cy - r, 2 * r].map((length) => (length * size) / 100);
  return (
    <Svg
      viewBox={`${cx - r} ${cy - r} ${2 * r} ${2 * r}`}
      width={width}
      height={width}
      style={{ position: 'absolute', left, top }}
    >
      {children}
    </Svg>
  );
}

/** Draws the marks in their own colours, or all in one. */
export function BodyMarks({ marks, fill }: { marks: FaceMark[]; fill?: string }) {
  return marks.map((mark, i) =>
    mark.kind === 'circle' ? (
      <Circle key={i} cx={mark.cx} cy={mark.cy} r={mark.r} fill={fill ?? mark.fill} />
    ) : (
      <Path key={i} d={mark.d} fill={fill ?? mark.fill} />
    ),
  );
}
