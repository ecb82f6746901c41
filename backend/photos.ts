import { randomUUID } from 'node:crypto';

import type { StoredFile } from '../src/api/types/storedFile';
import type { Db } from './db';
import { refusal } from './handler';

/** Uploaded images by id. Each room checks who can open its own. */
export const tables = () => ({ photos: new Map<string, Blob>() });

export function keepPhoto(db: Db, file: Blob): StoredFile {
  if (!file.type.startsWith('image/')) throw refusal(422, 'file_type', 'file');
  const file_object_id = randomUUID();
  db.photos.set(file_object_id, file);
  return { file_object_id, mime_type: file.type };
}
