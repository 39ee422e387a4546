import { startSandbox } from './server/index.ts';
import { startNearPort } from './server/ports.ts';

const orderPaceMs = Number(process.env.ORDER_PACE_MS ?? 20000);
// The numbers go on rising after a restart: a control desk that stayed open asks for what came after the last one that
// it knows.
const countFrom = Date.now();
const { url } = await startNearPort((port) => startSandbox({ port, orderPaceMs, countFrom }));
console.log(`Tarvo Delivery: ${url}`);
