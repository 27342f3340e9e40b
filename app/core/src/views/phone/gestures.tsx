// The only way to the gesture libraries: on the web they then make one chunk, loaded at first use.
// (What two lazy chunks share, Metro puts into __common, which the page loads at once.)
export { Gallery } from 'react-native-zoom-toolkit';
export { SwipeableRow } from '../lists/SwipeableRow';
