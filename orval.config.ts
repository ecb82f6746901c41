import { defineConfig } from 'orval';

/** Where `scripts/api.mjs` wants everything: as deep as src/api, so that imports hold when it moves there. */
const made = process.env.MADE;
const input = `${made}/contract/3.0.0/openapi.json`;
const output = { target: made, mode: 'tags-split', indexFiles: false } as const;

export default defineConfig({
  bindings: {
    input,
    output: {
      ...output,
      schemas: `${made}/types`,
      client: 'react-query',
      urlEncodeParameters: true,
      override: { mutator: { path: 'src/core/transport.ts', name: 'apiFetch' } },
    },
  },
  records: {
    input,
    output: {
      ...output,
      client: 'zod',
      fileExtension: '.zod.ts',
      override: { zod: { generate: { body: true, param: false, query: true, response: false, header: false } } },
    },
  },
});
