import type { DocumentPickerAsset } from 'expo-document-picker';
import type { ImagePickerAsset } from 'expo-image-picker';

import { fileExtension, PDF_MIME, XLSX_MIME, XML_MIME } from '@/core/mime';
import { fileAt } from '@/ui/model/fileAt';

/** Values for `accept`, as in HTML: MIME types and file extensions, separated by commas. */
export const IMAGE_FILES = 'image/*';
export const IMAGE_OR_PDF_FILES = `${IMAGE_FILES},${PDF_MIME}`;
export const SHEET_FILES = `.xlsx,${XLSX_MIME}`;

/** Photos of documents have to stay below 2 MB. */
export const PICTURE_QUALITY = 0.8;
const MOST_PIXELS = 4_000_000;

/**
 * The width that a picture is scaled down to. The limit is its area: with a limit for the longer side, a long
 * screenshot would be unreadable.
 */
export const scaledWidth = ({ width, height }: { width: number; height: number }) =>
  Math.floor(width * Math.min(1, Math.sqrt(MOST_PIXELS / (width * height))));

/** A file to upload. On a phone its content isn't read before that. */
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

/** In a browser the picker returns the file itself, on a phone only its URI. */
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

/** The file name with the extension of its new type. */
export const renamed = ({ name, type }: PickedFile, next: string) =>
  type === next ? name : `${name.replace(/\.[^.]*$/, '')}.${fileExtension(next)}`;

const tokensOf = (accept: string) =>
  accept
    .split(',')
    .map((token) => token.trim().toLowerCase())
    .filter(Boolean);

const endingOf = (name: string) => name.slice(name.lastIndexOf('.') + 1).toLowerCase();
