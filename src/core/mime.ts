export const XLSX_MIME = 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet';
export const PDF_MIME = 'application/pdf';
export const XML_MIME = 'application/xml';

/** "jpeg" of "image/jpeg". */
export const fileExtension = (mime: string) => mime.slice(mime.indexOf('/') + 1);
