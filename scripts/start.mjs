import { buildWeb } from './web.mjs';

buildWeb();
await import('../sandbox/run.ts');
