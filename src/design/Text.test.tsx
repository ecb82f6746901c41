import { textStyle } from '@/design/Text';

test.each([
  [{}, 'text-app-text font-body text-base'],
  [{ class: 'text-app-text-muted' }, 'font-body text-base text-app-text-muted'],
  [{ size: 'itemStrong' }, 'text-app-text text-3xl font-item-strong'],
  [{ size: 'lg', sub: true }, 'text-app-text font-body text-xs'],
] as const)('a text with %j', (look, classNames) => {
  expect(textStyle(look)).toBe(classNames);
});
