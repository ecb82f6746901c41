/*
 * Draws a face in a single SVG layer: `_marks` works the expression into the shapes, and the
 * transform it returns moves all of them except the background.
 */
import { G } from 'react-native-svg';

import { _marks } from '@/mascot/face';
import { BodyMarks, FaceCanvas, FaceLayer, type FaceProps, sortFaceProps } from '@/mascot/FaceCanvas';

/** A still face. */
export function BlobFace(props: FaceProps) {
  const { name, options, canvas } = sortFaceProps(props);
  const { bg, transform, marks } = _marks(name, options);
  return (
    <FaceCanvas {...canvas}>
      <FaceLayer size={canvas.size}>
        {bg && <BodyMarks marks={[bg]} />}
        <G transform={transform}>
          <BodyMarks marks={marks} />
        </G>
      </FaceLayer>
    </FaceCanvas>
  );
}
