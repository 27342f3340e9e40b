export { ComingSoon as default } from '@/navigation/ComingSoon';
