import { zodResolver } from '@hookform/resolvers/zod';
import { type DefaultValues, type FieldValues, type Resolver, useForm } from 'react-hook-form';
import type { ZodObject, ZodType } from 'zod';

/** A form that is checked against a record but sends what it holds: parsing would fill in the record's defaults. */
export function useDraftForm<Draft extends FieldValues>(schema: ZodObject<Record<string, ZodType>>, blank: Draft) {
  return useForm<Draft>({
    resolver: zodResolver(schema, undefined, { raw: true }) as Resolver<Draft>,
    defaultValues: blank as DefaultValues<Draft>,
  });
}
