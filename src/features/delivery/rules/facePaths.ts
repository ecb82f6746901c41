// Paths of a courier's photo, for `apiImage`: each kind of user has an address of its own for it.

export const ownCourierFacePath = (faceId: string) => `/api/courier/face/${faceId}`;

export const buyerCourierFacePath = (orderId: string, faceId: string) =>
  `/api/orders/${orderId}/courier-face/${faceId}`;

export const storeCourierFacePath = (suborderId: string, faceId: string) =>
  `/api/vendor/suborders/${suborderId}/courier-face/${faceId}`;

export const panelCourierFacePath = (courierId: string, faceId: string) =>
  `/api/admin/couriers/${courierId}/face/${faceId}`;
