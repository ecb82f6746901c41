import { Fragment } from 'react';

// Browsers keep the focused field in view themselves; on the phone a package does it.
export {
  ScrollView as KeyboardAwareScrollView,
  View as KeyboardAvoidingView,
  View as KeyboardStickyView,
} from 'react-native';
export { Fragment as KeyboardProvider };
