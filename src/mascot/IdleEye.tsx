import { View } from 'react-native';
import { G, Path } from 'react-native-svg';

import { FaceLayer } from '@/mascot/FaceCanvas';
import { blinking, gazing, type IdleParams, RISE, SINK } from '@/mascot/idle';
import type { EyeFrame, Side } from '@/mascot/layout';
import { Moving } from '@/mascot/Moving';
import { type Pose, poseEye } from '@/mascot/pose';

type IdleEyeProps = {
  size: number;
  d: string;
  fill: string;
  frame: EyeFrame;
  side: Side;
  pose: Pose;
  /** The SVG transform that puts the eye into its pose. */
  transform: string;
  /** Null for a face that doesn't move. */
  idle: IdleParams | null;
};

export function IdleEye({ size, d, fill, frame, side, pose, transform, idle }: IdleEyeProps) {
  const { cx, cy, width, height, rot } = poseEye(frame, side, pose);
  const r = Math.hypot(frame.rx * width, frame.ry * height);
  // A list, since React Native misreads decimals in a string.
  const transformOrigin = [`${cx}%`, `${cy}%`, 0];
  const sheet = { position: 'absolute', width: size, height: size, transformOrigin } as const;
  // The eyes swap their heights, and swap back.
  const sinks = -pose.edy2 * pose.rock * side;
  const rocking = sinks === 0 ? null : sinks > 0 ? SINK : RISE;
  // A tilted eye also blinks along its own axis: it is rotated upright, closed, and rotated back.
  return (
    <Moving style={{ position: 'absolute', height: (Math.abs(sinks) * size) / 100 }} motion={rocking}>
      <Moving style={sheet} motion={idle && gazing(idle, side)}>
        <View style={[sheet, { transform: [{ rotate: `${rot}deg` }] }]}>
          <Moving style={sheet} motion={idle && blinking(idle)}>
            <View style={[sheet, { transform: [{ rotate: `${-rot}deg` }] }]}>
              <FaceLayer size={size} around={{ cx, cy, r }}>
                <G transform={transform}>
                  <Path d={d} fill={fill} />
                </G>
              </FaceLayer>
            </View>
          </Moving>
        </View>
      </Moving>
    </Moving>
  );
}
