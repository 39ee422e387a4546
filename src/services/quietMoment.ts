type Job = { name: string; run: () => void | Promise<void> };

let lastJob: Promise<void> = Promise.resolve();

/** Resolves when the engine is idle, or with the next turn in browsers that do not tell. */
const idleMoment = () =>
  new Promise<void>((resume) => {
    if (typeof requestIdleCallback === 'function') requestIdleCallback(() => resume());
    else setTimeout(resume, 0);
  });

/** Runs the job once touches and animations leave time for it, and after the jobs before it. Settles when it has run. */
export function inQuietMoment({ name, run }: Job): Promise<void> {
  lastJob = lastJob
    .then(idleMoment)
    .then(run)
    .catch((failure: unknown) => console.warn(name, failure));
  return lastJob;
}
