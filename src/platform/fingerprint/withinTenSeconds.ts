const LIMIT = 10_000;

/** Fails when there is no answer in time. `letGo` runs either way, to remove what waited for it. */
export function withinTenSeconds<Value>(answer: Promise<Value>, letGo?: () => void): Promise<Value> {
  return new Promise<Value>((done, fail) => {
    const timer = setTimeout(() => fail(new Error('There was no fingerprint within ten seconds')), LIMIT);
    answer.then(done, fail).finally(() => clearTimeout(timer));
  }).finally(letGo);
}
