import { getDownloadAdminSalesReportQueryKey, useReadAdminSalesReport } from '@/api/admin-reports/admin-reports';
import { useTranslation } from '@/core/format/translation';
import { type InstantWindow, periodWindow } from '@/core/listFilters';
import { useFailure } from '@/core/server/useFailure';
import { salesSheetName } from '@/features/admin/money/rules/salesReport';
import { usePeriod } from '@/features/vendor/money/model/usePeriod';
import type { EARNING_PERIODS } from '@/features/vendor/money/rules/settlements';
import { downloadFile } from '@/ui/model/downloadFile';

type ReportPeriod = (typeof EARNING_PERIODS)[number];

/** The sales report of this week or month, also as a spreadsheet. */
export function useSalesReport() {
  const { t } = useTranslation();
  const { period, window, choose } = usePeriod<ReportPeriod>('month', periodWindow);
  const report = useReadAdminSalesReport(window);
  const sheet = useFailure(t('admin:reports.sheetFailed'));

  return {
    period,
    choose,
    report,
    sheetFailure: sheet.text,
    download: () => sheet.attempt(() => downloadFile(salesSheetPath(window), salesSheetName(t, window))),
  };
}

const salesSheetPath = (window: InstantWindow) =>
  `${getDownloadAdminSalesReportQueryKey()[0]}?${new URLSearchParams(window).toString()}`;
