import type { Engine } from './engine.ts';

type Step = () => unknown;
type Task = { step: Step | null };

/** The order in which a phone does the toolkit's work: here simply one piece after the other. */
export const createScheduler = ({ later }: Engine) => ({
  unstable_ImmediatePriority: 1,
  unstable_UserBlockingPriority: 2,
  unstable_NormalPriority: 3,
  unstable_LowPriority: 4,
  unstable_IdlePriority: 5,
  unstable_scheduleCallback(_priority: number, step: Step): Task {
    const task: Task = { step };
    const run = () => {
      const next = task.step?.();
      if (!task.step || typeof next !== 'function') return;
      task.step = next as Step;
      later(run);
    };
    later(run);
    return task;
  },
  unstable_cancelCallback(task: Task) {
    task.step = null;
  },
  unstable_shouldYield: () => false,
  unstable_requestPaint() {},
  unstable_now: () => performance.now(),
  unstable_getCurrentPriorityLevel: () => 3,
});
