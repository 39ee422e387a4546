/**
 * Stands for the phone in the browser: what the app asks of it is kept here, and the control desk or a test plays the
 * phone's part through `window.phone`.
 */
type PhoneRecords = Record<string, unknown[]>;

type BrowserPhone = { records: PhoneRecords } & Record<string, unknown>;

const holder = globalThis as typeof globalThis & { phone?: BrowserPhone };

export const phone: BrowserPhone = holder.phone ?? { records: {} };
holder.phone = phone;

/** Keeps one thing that the app asked of the phone. */
export function record(kind: string, entry: unknown): void {
  phone.records[kind] ??= [];
  phone.records[kind].push(entry);
}

/**
 * Offers a part of the phone, such as `window.phone.push`, to the control desk and the tests. A part that they need
 * before the app has used it is imported in `parts.ts`.
 */
export function offer<Part extends object>(name: string, part: Part): Part {
  phone[name] = part;
  return part;
}
