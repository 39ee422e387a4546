import { uuid } from 'expo';

// The script engine of phones makes no random ids, and the event client wants its first one as soon as it is imported.
globalThis.crypto ??= { randomUUID: uuid.v4 } as Crypto;
