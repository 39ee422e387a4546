import { pause } from './inTime';

const BEFORE_SECOND_TRY = 1000;

/** Whether the code did not arrive, in contrast to code that fails when it runs. */
export const isLost = (failure: unknown) => (failure as Error).name === 'AsyncRequireError';

/** Loads a further part of the app, and asks a second time for one that got lost on its way. */
export const loadCode = <Module>(load: () => Promise<Module>): Promise<Module> =>
  load().catch(async (failure) => {
    if (!isLost(failure)) throw failure;
    await pause(BEFORE_SECOND_TRY);
    return load();
  });
