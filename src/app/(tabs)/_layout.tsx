export { KeptTabs as default } from '@/shell/tabs/KeptTabs';
