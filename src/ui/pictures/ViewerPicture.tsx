export { ZoomPicture as ViewerPicture } from '@/ui/pictures/ZoomPicture';
