import { useTranslation } from '@/core/format/translation';
import type { DownloadTarget } from '@/features/invoicing/rules/voucherFiles';
import { downloadFile } from '@/ui/model/downloadFile';
import { useToast } from '@/ui/model/ToastHost';

/** Never rejects: a toast shows the failure. */
export function useVoucherDownload() {
  const { t } = useTranslation();
  const { notify } = useToast();
  return ({ path, name, mime }: DownloadTarget) =>
    downloadFile(path, name, mime).catch(() => notify({ text: t('orders:invoice.downloadFailed'), tone: 'danger' }));
}
