import { $doc, $summary, getDoc, navigateProgram } from '@typespec/compiler';
import { $ } from '@typespec/compiler/typekit';
import { setOperationId } from '@typespec/openapi';

export const namespace = 'Varelo';

export function $onValidate(program) {
  const [refused] = program.resolveTypeReference('Varelo.Refused');
  navigateProgram(program, {
    /** Uses the operation's name as its `operationId`, without that of its group, and adds `Refused` to its answers. */
    operation(op) {
      setOperationId(program, op, op.name);
      $summary({ program }, op, inWords(op.name));
      op.returnType = $(program).union.create([op.returnType, refused]);
    },
    /**
     * OpenAPI has no place for the comments of an enumeration's members, so they are appended to that of the
     * enumeration.
     */
    enum(type) {
      const told = [...type.members.values()].filter((member) => getDoc(program, member));
      if (!told.length) return;
      const lines = told.map((member) => `- \`${member.value ?? member.name}\`: ${getDoc(program, member)}`);
      $doc({ program }, type, [getDoc(program, type), lines.join('\n')].filter(Boolean).join('\n\n'));
    },
  });
}

const inWords = (name) => name[0].toUpperCase() + name.slice(1).replace(/[A-Z]/g, ' $&');

/** Makes every field nullable. */
export function $orNull({ program }, model) {
  const { intrinsic, union } = $(program);
  for (const field of model.properties.values()) {
    const types = union.is(field.type) ? [...field.type.variants.values()].map(({ type }) => type) : [field.type];
    field.type = union.create([...new Set([...types, intrinsic.null])]);
  }
}
