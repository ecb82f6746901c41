import { fetchFile, plainFileName } from '@/ui/model/fetchFile';

/** Saves a document, without its type: what strangers have uploaded must never open as a page of the app. */
export async function downloadFile(path: string, name: string, _mime?: string) {
  const address = URL.createObjectURL(new Blob([await fetchFile(path)], { type: 'application/octet-stream' }));
  const link = Object.assign(document.createElement('a'), { href: address, download: plainFileName(name) });
  link.click();
  setTimeout(() => URL.revokeObjectURL(address), FETCHED_WITHIN);
}

/** The browser reads the content after the click. */
const FETCHED_WITHIN = 60_000;
