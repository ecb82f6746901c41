import { Fragment } from 'react';

// Browsers scroll the focused field into view by themselves. On a phone a package does it.
export {
  ScrollView as KeyboardAwareScrollView,
  View as KeyboardAvoidingView,
  View as KeyboardStickyView,
} from 'react-native';
export { Fragment as KeyboardProvider };
