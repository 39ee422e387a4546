import { startSandbox } from './server/index.ts';
import { startNearPort } from './server/ports.ts';

const orderPaceMs = Number(process.env.ORDER_PACE_MS ?? 20000);
// A control desk that stayed open asks for what came after the last number that it knows.
const countFrom = Date.now();
const { url } = await startNearPort((port) => startSandbox({ port, orderPaceMs, countFrom }));
console.log(`Tarvo Delivery: ${url}`);
