export { ScrollView as OverflowScrollView } from 'react-native';
