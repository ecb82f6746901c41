import { fetchFile, plainFileName } from '@/ui/model/fetchFile';

/** Saves a document without its MIME type, so that an uploaded HTML file can't open as a page of the app. */
export async function downloadFile(path: string, name: string, _mime?: string) {
  const address = URL.createObjectURL(new Blob([await fetchFile(path)], { type: 'application/octet-stream' }));
  const link = Object.assign(document.createElement('a'), { href: address, download: plainFileName(name) });
  link.click();
  setTimeout(() => URL.revokeObjectURL(address), FETCHED_WITHIN);
}

/** Milliseconds that the URL stays valid: the browser reads the content after the click. */
const FETCHED_WITHIN = 60_000;
