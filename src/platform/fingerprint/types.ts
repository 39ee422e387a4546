/** A text that tells this device from others, for whoever looks after a card's safety. Rejects after ten seconds. */
export type GetFingerprint = () => Promise<string>;
// index exports: getFingerprint. Browser: window.phone.fingerprint.set("works" | "fails" | "silent")
