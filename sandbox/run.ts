import { startSandbox } from './server/index.ts';

const wanted = Number(process.env.PORT) || 8090;

/** Another program may hold the port: the next free one will do as well. */
async function startNear(port: number) {
  for (let next = port; next < port + 50; next++) {
    try {
      return await startSandbox({ port: next, orderPaceMs: Number(process.env.ORDER_PACE_MS ?? 20000) });
    } catch (error) {
      if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
    }
  }
  return startSandbox({ port: 0 });
}

const sandbox = await startNear(wanted);
console.log(`Tarvo Delivery: ${sandbox.url}`);
