/*
 * Renders the provider in a test router with a fake storage, then checks the preference, the drawn
 * mode and the style of the navigation bar.
 */
import { NavigationBar } from 'expo-navigation-bar';
import { act, fireEvent, renderRouter, screen } from 'expo-router/testing-library';
import { Text } from 'react-native';

import type { StorageSlot } from '@/core/storage/storage';
import { ThemeProvider } from '@/design/theme/ThemeProvider';
import { useThemeMode } from '@/design/theme/useThemeMode';

/**
 * Shows both values as text, and a press chooses dark.
 */
function Look() {
  const { preference, mode, setPreference } = useThemeMode();
  return <Text onPress={() => setPreference('dark')}>{`${preference}, drawn ${mode}`}</Text>;
}

async function open(stored: () => Promise<string | null>, initialUrl = '/') {
  const storage: StorageSlot = { get: stored, set: jest.fn(async () => undefined), clear: async () => undefined };
  const page = () => (
    <ThemeProvider storage={storage}>
      <Look />
    </ThemeProvider>
  );
  // Both routes show the same page, so a difference between them comes from the path alone.
  renderRouter({ index: page, 'sign-in': page }, { initialUrl });
  // Lets the stored preference arrive; until then the provider renders nothing.
  await act(async () => undefined);
  return storage;
}

// Stored value, path, expected text and bar style. The bar is the opposite of the drawn mode, so
// at sign-in it is dark although the preference is dark too.
test.each([
  ['nothing is stored', async () => null, '/', 'light, drawn light', 'dark'],
  ['an odd text is stored', async () => 'Dark', '/', 'light, drawn light', 'dark'],
  ['the storage fails', async () => Promise.reject(new Error('full')), '/', 'light, drawn light', 'dark'],
  ['dark is stored', async () => 'dark', '/', 'dark, drawn dark', 'light'],
  ['dark is stored, at sign-in', async () => 'dark', '/sign-in', 'dark, drawn light', 'dark'],
])('when %s', async (_, stored, path, look, bar) => {
  await open(stored, path);
  expect(screen.getByText(look)).toBeOnTheScreen();
  expect(jest.mocked(NavigationBar).mock.lastCall![0].style).toBe(bar);
});

// The text must change right after the press, without waiting for the storage.
test('a chosen theme applies at once and is stored', async () => {
  const storage = await open(async () => null);
  fireEvent.press(screen.getByText('light, drawn light'));
  expect(screen.getByText('dark, drawn dark')).toBeOnTheScreen();
  expect(storage.set).toHaveBeenCalledWith('dark');
});
