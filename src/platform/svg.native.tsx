export { Circle, default as Svg, Line, Path, Rect } from 'react-native-svg';
