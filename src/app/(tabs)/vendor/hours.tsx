import { Page } from '@/shell/Page';

export default function VendorHoursRoute() {
  return <Page at="/vendor/hours" />;
}
