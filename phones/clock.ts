interface Task {
  at: number;
  run: () => void;
  every?: number;
}

/** A phone's time: it stands still while the app works, and then jumps to whatever is due next. */
export function createClock() {
  let now = Date.now();
  let last = 0;
  const tasks = new Map<number, Task>();
  const add = (run: () => void, delay = 0, repeats = false) => {
    // As phones do. Without it, whoever asks for "at once" again and again would never be over.
    const wait = Math.max(1, Number(delay) || 0);
    last += 1;
    tasks.set(last, { at: now + wait, run, every: repeats ? wait : undefined });
    return last;
  };
  const drop = (id: number) => void tasks.delete(id);
  return {
    now: () => now,
    setTimeout: (run: () => void, delay?: number) => add(run, delay),
    setInterval: (run: () => void, delay?: number) => add(run, delay, true),
    clearTimeout: drop,
    clearInterval: drop,
    /** Runs what is due next. False when nothing is until then. */
    runNext(until: number) {
      let next: [id: number, task: Task] | undefined;
      for (const entry of tasks) if (entry[1].at <= until && !(next && next[1].at <= entry[1].at)) next = entry;
      if (!next) return false;
      const [id, task] = next;
      now = Math.max(now, task.at);
      if (task.every) task.at += task.every;
      else tasks.delete(id);
      task.run();
      return true;
    },
  };
}
export type Clock = ReturnType<typeof createClock>;
