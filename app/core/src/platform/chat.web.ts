export { openLocalChat as openChat } from './localChat';
