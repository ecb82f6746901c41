export { NotFound as default } from '@/shell/trouble/NotFound';
