import type { DocumentPickerAsset } from 'expo-document-picker';
import type { ImagePickerAsset } from 'expo-image-picker';

import { fileExtension, PDF_MIME, XLSX_MIME, XML_MIME } from '@/core/mime';
import { fileAt } from '@/ui/model/fileAt';

/** What a picker may accept: types, families of types and endings of names, with commas between them. */
export const IMAGE_FILES = 'image/*';
export const IMAGE_OR_PDF_FILES = `${IMAGE_FILES},${PDF_MIME}`;
export const SHEET_FILES = `.xlsx,${XLSX_MIME}`;

/** Papers and receipts have to stay below 2 MB, whatever a camera takes. */
export const PICTURE_QUALITY = 0.8;
const MOST_PIXELS = 4_000_000;

/** How wide a picture is drawn anew. Its area counts: by its longer side, a long screenshot would end up unreadable. */
export const widthToDraw = ({ width, height }: { width: number; height: number }) =>
  Math.floor(width * Math.min(1, Math.sqrt(MOST_PIXELS / (width * height))));

/** Ready to be uploaded; on a phone nothing is read before. */
export type PickedFile = Blob & { readonly name: string };

const TYPES: Record<string, string> = {
  xlsx: XLSX_MIME,
  pdf: PDF_MIME,
  xml: XML_MIME,
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/png',
  webp: 'image/webp',
  gif: 'image/gif',
  heic: 'image/heic',
};

/** A browser gives the file itself, a phone only its address. */
export const pickedFile = async (asset: ImagePickerAsset, name: string): Promise<PickedFile> =>
  asset.file ?? fileAt(asset.uri, name, asset.mimeType);

export const pickedDocument = async ({ file, uri, name, mimeType }: DocumentPickerAsset): Promise<PickedFile> =>
  file ?? fileAt(uri, name, mimeType || (TYPES[endingOf(name)] ?? 'application/octet-stream'));

export function acceptsFile(accept: string, file: { name: string; type: string }) {
  const name = file.name.toLowerCase();
  const type = file.type.toLowerCase();
  return tokensOf(accept).some((token) => {
    if (token.startsWith('.')) return name.endsWith(token);
    return token.endsWith('/*') ? type.startsWith(token.slice(0, -1)) : type === token;
  });
}

export const acceptedTypes = (accept: string) => tokensOf(accept).filter((token) => token.includes('/'));

export function onlyImages(accept: string) {
  const types = acceptedTypes(accept);
  return types.length > 0 && types.every((type) => type.startsWith('image/'));
}

/** A file's name once its content is of another type. */
export const renamed = ({ name, type }: PickedFile, next: string) =>
  type === next ? name : `${name.replace(/\.[^.]*$/, '')}.${fileExtension(next)}`;

const tokensOf = (accept: string) =>
  accept
    .split(',')
    .map((token) => token.trim().toLowerCase())
    .filter(Boolean);

const endingOf = (name: string) => name.slice(name.lastIndexOf('.') + 1).toLowerCase();
