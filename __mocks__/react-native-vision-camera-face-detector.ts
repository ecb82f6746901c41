export const createFaceDetectorOutput = jest.fn(() => ({}));
export const transformFacesToPreviewCoordinates = (faces: unknown[]) => faces;
