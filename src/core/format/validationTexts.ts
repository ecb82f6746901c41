import type { $ZodConfig, $ZodRawIssue } from 'zod/v4/core';

import type { Translate } from '@/core/format/translation';
import { AMOUNT, PERCENTAGE } from '@/core/format/typedMoney';

/** The error texts of fields with these patterns. */
const BY_PATTERN: Partial<Record<string, 'validation.amount' | 'validation.percentage'>> = {
  [String(AMOUNT)]: 'validation.amount',
  [String(PERCENTAGE)]: 'validation.percentage',
};

/** The error text for an invalid value; undefined uses zod's own. */
function validationText(t: Translate, issue: $ZodRawIssue) {
  // First of all, since zod reports a missing option as an invalid one.
  if (issue.input === undefined || issue.input === null) return t('validation.required');
  switch (issue.code) {
    case 'invalid_type':
      return t(issue.expected === 'number' ? 'validation.notANumber' : 'validation.invalidFormat');
    case 'invalid_value':
      return t('validation.invalidOption');
    case 'invalid_format': {
      const told = BY_PATTERN[issue.pattern ?? ''];
      // An empty field, or no record chosen.
      if (!issue.input && (told || issue.format === 'uuid')) return t('validation.required');
      return t(told ?? (issue.format === 'email' ? 'validation.invalidEmail' : 'validation.invalidFormat'));
    }
    case 'too_small': {
      const count = Number(issue.minimum);
      if (issue.origin !== 'string') return t('validation.atLeast', { count });
      return count > 1 ? t('validation.tooShort', { count }) : t('validation.required');
    }
    case 'too_big': {
      const count = Number(issue.maximum);
      return t(issue.origin === 'string' ? 'validation.tooLong' : 'validation.atMost', { count });
    }
  }
}

/** Sets zod's error texts through its global configuration. Importing zod here would add 90 KB to the first page. */
export function installValidationTexts(t: Translate) {
  const zod = globalThis as { __zod_globalConfig?: $ZodConfig };
  zod.__zod_globalConfig ??= {} as $ZodConfig;
  zod.__zod_globalConfig.customError = (issue) => validationText(t, issue);
}
