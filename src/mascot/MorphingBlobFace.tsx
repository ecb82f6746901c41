/*
 * Draws the whole face in one SVG layer and shows an expression by transforms alone. `_posed`
 * gives the shapes at rest, `useFaceLook` the current pose and colours. The background stays
 * outside the wrap, while the eyes sit inside it, so each eye gets its own transform and then that
 * of the body.
 */
import { G, Path } from 'react-native-svg';

import { _posed } from '@/mascot/face';
import { BodyMarks, FaceCanvas, FaceLayer, type FaceProps, sortFaceProps } from '@/mascot/FaceCanvas';
import { poseTransforms } from '@/mascot/pose';
import { useFaceLook } from '@/mascot/useFaceLook';

/** A still face that glides from one expression to the next. */
export function MorphingBlobFace(props: FaceProps) {
  const { name, options, canvas } = sortFaceProps(props);
  const face = _posed(name, options);
  const { pose, fill } = useFaceLook(face, name, options);
  const { wrap, eyes } = poseTransforms(face.eyeFrames, pose);
  return (
    <FaceCanvas {...canvas}>
      <FaceLayer size={canvas.size}>
        {face.bg && <BodyMarks marks={[face.bg]} />}
        <G transform={wrap}>
          <BodyMarks marks={face.marks} fill={fill.head} />
          {face.eyes.map((d, i) => (
            <G key={i} transform={eyes[i]}>
              <Path d={d} fill={fill.eye} />
            </G>
          ))}
        </G>
      </FaceLayer>
    </FaceCanvas>
  );
}
