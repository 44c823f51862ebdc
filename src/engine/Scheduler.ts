import type { Component } from './Component';
import { registerSystem, SystemOrder } from './frameSystems';
import { reportError } from './report';

interface Job {
  fn: () => void;
  interval: number;
  left: number;
  wait: number;
}

const jobs = new Map<Component, Job[]>();

/** The same function scheduled again starts over; it never runs twice. */
export function schedule(owner: Component, fn: () => void, interval: number, times: number, delay: number): void {
  if (!owner.isValid) return;
  unschedule(owner, fn);
  const list = jobs.get(owner) ?? [];
  jobs.set(owner, [...list, { fn, interval, left: times, wait: delay }]);
}

export function unschedule(owner: Component, fn: () => void): void {
  const list = jobs.get(owner)?.filter(job => job.fn !== fn || end(job));
  if (list?.length) jobs.set(owner, list);
  else jobs.delete(owner);
}

export function unscheduleAll(owner: Component): void {
  jobs.get(owner)?.forEach(end);
  jobs.delete(owner);
}

/** For tests: pools that were dropped still hold components that wait. */
export function forgetJobs(): void {
  jobs.clear();
}

function end(job: Job): false {
  job.left = 0;
  return false;
}

/** Frames of 1/60 s do not add up to whole seconds exactly. */
const TOLERANCE = 1e-9;

/** Jobs of a component that is not active wait with it. What a job schedules has its first turn in the next frame. */
registerSystem(SystemOrder.Schedule, dt => {
  for (const [owner, list] of [...jobs]) {
    for (const job of list) {
      if (job.left <= 0 || !owner.isLive) continue;
      job.wait -= dt;
      if (job.wait > TOLERANCE) continue;
      // Turns that slow frames have cost are lost, else they would all follow as soon as the frames are fast again.
      job.wait = Math.max(0, job.wait + job.interval);
      if (--job.left <= 0) unschedule(owner, job.fn);
      try {
        job.fn.call(owner);
      } catch (error) {
        reportError(error, `${owner.node.path} scheduled call`);
      }
    }
  }
});
