import type { Server } from 'node:http';
import type { Database } from './database.ts';

/** The real-time service that carries the chats. */
export function attachRealtime(_server: Server, _db: Database): { close(): void } {
  return { close() {} };
}
