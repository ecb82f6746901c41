/** Plain, as `apiImage` takes it. */
export const ownCourierFacePath = (faceId: string) => `/api/courier/face/${faceId}`;
