// For `useApiImage`, which encodes each segment and adds the access token.

export const orderPackagePhotoPath = (orderId: string, fileId: string) =>
  `/api/orders/${orderId}/package-photos/${fileId}`;

export const storePackagePhotoPath = (suborderId: string, fileId: string) =>
  `/api/vendor/suborders/${suborderId}/package-photos/${fileId}`;

export const panelReturnPackagePhotoPath = (returnId: string, fileId: string) =>
  `/api/admin/returns/${returnId}/package-photos/${fileId}`;

export const returnPhotoPath = (returnId: string, fileId: string) => `/api/returns/${returnId}/photos/${fileId}`;

export const storeReturnPhotoPath = (returnId: string, fileId: string) =>
  `/api/vendor/returns/${returnId}/photos/${fileId}`;
