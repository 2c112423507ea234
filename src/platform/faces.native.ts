export { loadAsync as addFaces } from 'expo-font';
