export { default as Glyph } from '@expo/vector-icons/Ionicons';
