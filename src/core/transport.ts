export type ApiRequest = {
  url: string;
  method: string;
  params?: object;
  data?: unknown;
  headers?: Record<string, string>;
  signal?: AbortSignal;
  responseType?: 'blob';
};

export class ApiError extends Error {
  constructor(
    readonly status: number,
    readonly body: unknown,
  ) {
    super(`API ${status}`);
  }
}

/** Sends what a binding asks for. `url` comes with its path parameters encoded. */
export async function apiFetch<T>({ url, method, data, signal }: ApiRequest): Promise<T> {
  const response = await fetch(`http://localhost:8000${url}`, { method, signal, body: JSON.stringify(data) });
  if (!response.ok) throw new ApiError(response.status, await response.json().catch(() => undefined));
  return response.json();
}
