/*
 * Draws a face as a stack of layers, so that its parts can move on their own. `_posed` gives the
 * shapes at rest, and the pose and colours from `useFaceLook` are laid over them at render. The
 * background stays outside the moving views, so it keeps still. Trembling wraps breathing, which
 * wraps bobbing, which wraps the body and both eyes.
 */
import { View } from 'react-native';

import { _posed } from '@/mascot/face';
import { BodyMarks, FaceCanvas, FaceLayer, type FaceProps, sortFaceProps } from '@/mascot/FaceCanvas';
import { bobbing, breathing, idleSeeds, TREMBLE } from '@/mascot/idle';
import { IdleEye } from '@/mascot/IdleEye';
import { Moving } from '@/mascot/Moving';
import { poseTransforms } from '@/mascot/pose';
import { useFaceLook } from '@/mascot/useFaceLook';

/** A face that breathes, looks around and blinks, each in a rhythm of its own. */
export function AnimatedBlobFace({ animate = false, ...props }: FaceProps & { animate?: boolean }) {
  const { name, options, canvas } = sortFaceProps(props);
  const { size } = canvas;
  const face = _posed(name, options);
  const { pose, fill } = useFaceLook(face, name, options);
  // Without `animate` this is null, and so are the motions built from it: the face keeps its pose
  // but doesn't tremble, breathe, bob, gaze or blink.
  const idle = animate ? idleSeeds(name, options) : null;
  const transforms = poseTransforms(face.eyeFrames, pose);
  const unit = size / 100;
  // TREMBLE moves its view by percentages of that view's own size, so the view is made this wide:
  // a shake of 2 at size 50 gives 1, and 62% of that is 0.62.
  const reach = pose.shake * unit;
  const sheet = { position: 'absolute', width: size, height: size } as const;
  return (
    <FaceCanvas {...canvas}>
      <FaceLayer size={size}>{face.bg && <BodyMarks marks={[face.bg]} />}</FaceLayer>
      <Moving style={{ position: 'absolute', width: reach, height: reach }} motion={idle && reach ? TREMBLE : null}>
        <Moving style={sheet} motion={idle && breathing(idle)}>
          <Moving style={sheet} motion={idle && bobbing(idle)}>
            <View style={[sheet, { transform: [{ translateY: pose.bdy * unit }] }]}>
              <FaceLayer size={size}>
                <BodyMarks marks={face.marks} fill={fill.head} />
              </FaceLayer>
              {([-1, 1] as const).map((side, i) => (
                <IdleEye
                  key={side}
                  size={size}
                  d={face.eyes[i]!}
                  fill={fill.eye}
                  frame={face.eyeFrames[i]!}
                  side={side}
                  pose={pose}
                  transform={transforms.eyes[i]!}
                  idle={idle}
                />
              ))}
            </View>
          </Moving>
        </Moving>
      </Moving>
    </FaceCanvas>
  );
}
