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
  /** Takes the eye from where it is drawn into its pose. */
  transform: string;
  /** Null for a face at rest. */
  idle: IdleParams | null;
};

export function IdleEye({ size, d, fill, frame, side, pose, transform, idle }: IdleEyeProps) {
  const { cx, cy, width, height, rot } = poseEye(frame, side, pose);
  const r = Math.hypot(frame.rx * width, frame.ry * height);
  // As a list, since a phone misreads a decimal point in the text form.
  const transformOrigin = [`${cx}%`, `${cy}%`, 0];
  const sheet = { position: 'absolute', width: size, height: size, transformOrigin } as const;
  // The higher eye changes places with the lower one, and back.
  const sinks = -pose.edy2 * pose.rock * side;
  const rocking = sinks === 0 ? null : sinks > 0 ? SINK : RISE;
  // An eye closes along its own lean: it is turned upright, closed and turned back.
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
