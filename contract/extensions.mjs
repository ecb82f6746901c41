import { navigateProgram } from '@typespec/compiler';
import { $ } from '@typespec/compiler/typekit';
import { setOperationId } from '@typespec/openapi';

export const namespace = 'Varelo';

/** An operation is known by its own name alone, without that of its group. */
export function $onValidate(program) {
  navigateProgram(program, { operation: (op) => setOperationId(program, op, op.name) });
}

/** Lets every field be null too. */
export function $orNull({ program }, model) {
  const { intrinsic, union } = $(program);
  for (const field of model.properties.values()) {
    const types = union.is(field.type) ? [...field.type.variants.values()].map(({ type }) => type) : [field.type];
    field.type = union.create([...new Set([...types, intrinsic.null])]);
  }
}
