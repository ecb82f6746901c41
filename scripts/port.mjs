import { createServer } from 'node:net';

/** Returns the wanted port, or ends the program with the reason why it can't be used. */
export async function usablePort(wanted) {
  const port = Number(wanted);
  const reason =
    /^\d+$/.test(wanted) && port > 0 && port < 65_536
      ? await refusal(port)
      : `"${wanted}" is no port: PORT must be a number from 1 to 65535.`;
  if (!reason) return port;
  console.error(reason);
  process.exit(1);
}

/** The first free port, so that two copies of the repository can run at the same time. */
export async function freePort(first) {
  for (let port = first; port < first + 20; port += 1) if (!(await refusal(port))) return port;
  return usablePort(String(first));
}

function refusal(port) {
  return new Promise((resolve) => {
    const probe = createServer();
    probe.once('error', ({ code }) =>
      resolve(
        code === 'EADDRINUSE'
          ? `Port ${port} is in use: end the program that uses it, and try again.`
          : `Port ${port} can't be used (${code}).`,
      ),
    );
    probe.listen(port, () => probe.close(() => resolve(null)));
  });
}
