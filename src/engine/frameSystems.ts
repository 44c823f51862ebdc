import type { Component } from './Component';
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

interface Moving extends Component {
  advance(dt: number): void;
}

/** A system that moves components. Each enters the set when it is enabled, and leaves it when it is disabled. */
export function moveComponents(order: SystemOrder): Set<Moving> {
  const live = new Set<Moving>();
  registerSystem(order, dt => {
    if (!live.size) return;
    for (const component of [...live]) {
      try {
        if (component.isLive) component.advance(dt);
      } catch (error) {
        reportError(error, `${component.node.path} ${component.constructor.name}.advance`);
      }
    }
  });
  return live;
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
