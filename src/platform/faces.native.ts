export { loadAsync as addFaces, loadAsync as fetchFaces } from 'expo-font';
