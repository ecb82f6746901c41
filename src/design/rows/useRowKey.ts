import { createContext, use } from 'react';

const RowKeyContext = createContext('');

export const RowKey = RowKeyContext.Provider;

/** The item a list's row shows now. Rows are reused: what remembers a former value starts afresh with a new key. */
export const useRowKey = () => use(RowKeyContext);
