import { render, screen } from '@testing-library/react-native';
import { useForm } from 'react-hook-form';
import { number, object, string } from 'zod';

import { FormField } from '@/ui/fields/FormField';

const schema = object({
  needed: string(),
  missing: string().optional(),
  empty: string().nullable(),
  filledIn: number().default(0),
});

type Name = keyof typeof schema.shape;

function Field({ name, optional }: { name: Name; optional?: boolean }) {
  const { control } = useForm<Record<Name, unknown>>();
  return (
    <FormField control={control} schema={schema} name={name} label="Campo" optional={optional} render={() => null} />
  );
}

test.each<[Name, boolean | undefined, marked: boolean]>([
  ['needed', undefined, false],
  ['missing', undefined, true],
  ['empty', undefined, true],
  ['filledIn', undefined, false],
  ['missing', false, false],
])('a field knows from its record whether it may stay empty: %s, told %s', (name, optional, marked) => {
  render(<Field name={name} optional={optional} />);
  expect(screen.queryAllByText('(opcional)')).toHaveLength(marked ? 1 : 0);
});
