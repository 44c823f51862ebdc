import { reportError } from './report';

/** What runs on scheduler time, after the updates, in this order. */
export enum SystemOrder {
  Schedule = 0,
  Tween = 1,
  Clip = 2,
  Skeleton = 3,
  Particle = 4,
  Physics = 5,
}

type System = (dt: number) => void;

const systems: { order: SystemOrder; tick: System }[] = [];

/** Called by the file that owns the system, while it loads. */
export function registerSystem(order: SystemOrder, tick: System): void {
  systems.push({ order, tick });
  systems.sort((a, b) => a.order - b.order);
}

export function runSystems(dt: number): void {
  for (const { order, tick } of systems) {
    try {
      tick(dt);
    } catch (error) {
      reportError(error, SystemOrder[order]);
    }
  }
}
