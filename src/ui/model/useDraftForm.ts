import { zodResolver } from '@hookform/resolvers/zod';
import { type DefaultValues, type FieldValues, type Resolver, useForm } from 'react-hook-form';
import type { ZodObject, ZodType } from 'zod';

/** A form that is validated with the schema but submits its raw values: zod would add default values. */
export function useDraftForm<Draft extends FieldValues>(schema: ZodObject<Record<string, ZodType>>, blank: Draft) {
  return useForm<Draft>({
    resolver: zodResolver(schema, undefined, { raw: true }) as Resolver<Draft>,
    defaultValues: blank as DefaultValues<Draft>,
  });
}
