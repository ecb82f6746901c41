import { defineConfig } from 'orval';

const input = 'contract/generated/3.0.0/openapi.json';
const output = { target: 'src/api', mode: 'tags-split', indexFiles: false } as const;

export default defineConfig({
  bindings: {
    input,
    output: {
      ...output,
      schemas: 'src/api/types',
      client: 'react-query',
      clean: ['!*.ts'], // what stands directly in src/api is written by hand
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
