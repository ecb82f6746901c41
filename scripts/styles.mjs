// Writes the style sheet of the design tokens. After a token has changed: `npx tsx scripts/styles.mjs`.
import { execSync } from 'node:child_process';
import { writeFileSync } from 'node:fs';

import { vocabularyCss } from '../src/design/tokens/vocabulary.ts';

const SHEET = 'src/design/theme/vocabulary.css';

writeFileSync(SHEET, vocabularyCss());
execSync(`npx oxfmt ${SHEET}`);
