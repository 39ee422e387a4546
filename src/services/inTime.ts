/** What a promise brings; nothing when it fails or takes longer than that. */
export const inTime = <Value>(promise: Promise<Value>, limit: number): Promise<Value | undefined> =>
  new Promise((done) => {
    const giveUp = () => done(undefined);
    const timer = setTimeout(giveUp, limit);
    promise.then(done, giveUp).finally(() => clearTimeout(timer));
  });

export const pause = (duration: number): Promise<void> => new Promise((done) => setTimeout(done, duration));
