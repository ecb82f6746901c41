import { defineConfig } from 'orval';

/** Where `scripts/api.mjs` wants everything: as deep as src/api, so that imports hold when it moves there. */
const made = process.env.MADE;
const input = `${made}/contract/3.0.0/openapi.json`;
const output = { target: made, mode: 'tags-split', indexFiles: false } as const;

export default defineConfig({
  bindings: {
    input: { target: input, override: { transformer: withoutRefusals } },
    output: {
      ...output,
      schemas: `${made}/types`,
      client: 'react-query',
      urlEncodeParameters: true,
      override: { mutator: { path: 'src/core/server/transport.ts', name: 'apiFetch' } },
    },
  },
  records: {
    input: { target: input, override: { transformer: spellOut } },
    output: {
      ...output,
      client: 'zod',
      fileExtension: '.zod.ts',
      override: { zod: { generate: { body: true, param: false, query: true, response: false, header: false } } },
    },
  },
});

/** A binding throws what the transport makes of a refusal, and no file begins with the whole document's description. */
function withoutRefusals<Document>(document: Document): Document {
  const { info, ...rest } = JSON.parse(JSON.stringify(document, (key, part) => (key === '4XX' ? undefined : part)));
  return { ...rest, info: { ...info, description: undefined } };
}

/**
 * Writes the rules of shared texts, numbers and enumerations into the fields that use them, as the records lose them
 * where a field may be null or adds a rule of its own. Comments are left out: they would travel to every device.
 */
function spellOut<Document extends { components?: { schemas?: object } }>(document: Document): Document {
  const schemas = Object(document.components?.schemas);
  return JSON.parse(JSON.stringify(document), (_name, part) => {
    if (typeof part?.description === 'string') delete part.description;
    const shared = part?.allOf?.length === 1 && schemas[part.allOf[0].$ref?.split('/').pop()];
    if (!shared || shared.type === 'object') return part;
    const { allOf: _, ...own } = part;
    return { ...shared, description: undefined, ...own };
  });
}
