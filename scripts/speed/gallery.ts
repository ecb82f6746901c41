// Measures the gallery's many rows, cards and faces on a slow phone. It builds the app with the gallery first.
import { execSync } from 'node:child_process';

import { DOWN, reportFrames } from './frameRate';
import { onAPhone, startAt } from './slowPhone';

const BUILD = 'dist/gallery';
const SECONDS = 5;
const CASES = [
  ['a thousand rows, scrolled', 'long-list', DOWN],
  ['product cards, scrolled', 'feed', DOWN],
  ['product cards at rest', 'feed', 0],
  ['forty living faces', 'forty-faces', 0],
] as const;

execSync(`npx expo export -p web --output-dir ${BUILD}`, {
  env: { ...process.env, EXPO_OFFLINE: '1', EXPO_PUBLIC_GALLERY: 'on' },
});

void onAPhone(
  'guest',
  async (page) => {
    for (const [what, section, speed] of CASES) {
      await startAt(page, `/gallery?section=${section}`);
      await reportFrames(what, page, speed, SECONDS);
    }
  },
  { build: BUILD },
);
