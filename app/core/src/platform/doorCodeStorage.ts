/** For codes that open the resident's door. */
export { secureStorage as doorCodeStorage } from './secureStorage';
