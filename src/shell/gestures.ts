// Phones need the gesture system before the code of any screen.
import 'react-native-gesture-handler';
