import { PDF_MIME } from '@/core/mime';
import { fetchFile } from '@/ui/model/fetchFile';

/** Stays in the page until the next print, since the browser reads the document long after `printFile` has ended. */
let printed: HTMLIFrameElement | null = null;

export async function printFile({ path }: { path: string; name: string }) {
  if (!navigator.pdfViewerEnabled) throw new Error('This browser prints no documents');
  const content = new Blob([await fetchFile(path)], { type: PDF_MIME });
  if (printed) URL.revokeObjectURL(printed.src);
  printed?.remove();
  printed = await hiddenFrame(URL.createObjectURL(content));
  printed.contentWindow?.print();
}

function hiddenFrame(address: string) {
  const frame = document.createElement('iframe');
  frame.style.cssText = 'position:fixed;width:0;height:0;border:0;visibility:hidden';
  frame.src = address;
  return new Promise<HTMLIFrameElement>((resolve) => {
    frame.onload = () => resolve(frame);
    document.body.append(frame);
  });
}
