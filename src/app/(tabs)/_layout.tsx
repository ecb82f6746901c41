export { KeptTabs as default } from '@/shell/KeptTabs';
