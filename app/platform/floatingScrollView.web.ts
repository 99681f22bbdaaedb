export { ScrollView as FloatingScrollView } from 'react-native';
