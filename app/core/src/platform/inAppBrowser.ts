export { openBrowserAsync as openInApp } from 'expo-web-browser';
