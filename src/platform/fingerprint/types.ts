/** A text that tells this device from others, for the services that guard the cards. Rejects after ten seconds. */
export type GetFingerprint = () => Promise<string>;
// index exports: getFingerprint. Browser: window.phone.fingerprint.set("works" | "fails" | "silent")
