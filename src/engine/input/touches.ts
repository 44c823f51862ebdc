import { engine } from '../Engine';
import { Vec2 } from '../math';
import type { Node } from '../Node';
import { reportError } from '../report';
import { Touch } from './Touch';

/** The fingers that are down. */
const held = new Map<number, Touch>();

const isHeld = (node: Node) => [...held.values()].some(touch => touch.holds(node));

/**
 * Raw touches enter here: design units from the lower left corner; the mouse is finger 0.
 * They are routed when the next frame begins.
 */
export const touches = {
  down(id: number, x: number, y: number): void {
    queue(() => {
      // The host may have swallowed the end of the finger's last touch.
      end(id, touch => touch.cancel());
      const touch = new Touch(id, new Vec2(x, y), isHeld);
      held.set(id, touch);
      touch.begin();
    });
  },

  move(id: number, x: number, y: number): void {
    queue(() => held.get(id)?.move(new Vec2(x, y)));
  },

  up(id: number, x: number, y: number): void {
    queue(() => {
      held.get(id)?.move(new Vec2(x, y));
      end(id, touch => touch.lift());
    });
  },

  /** The host has interrupted the finger. */
  cancel(id: number): void {
    queue(() => end(id, touch => touch.cancel()));
  },

  /** The node and all in it lose the fingers that are down on them: something else stands there now. */
  leave(node: Node): void {
    for (const touch of held.values()) touch.leave(node);
  },
};

function queue(route: () => void): void {
  engine.queueInput(() => {
    try {
      route();
    } catch (error) {
      reportError(error, 'touch');
    }
  });
}

function end(id: number, how: (touch: Touch) => void): void {
  const touch = held.get(id);
  held.delete(id);
  if (touch) how(touch);
}

/** At this moment destroyed nodes still have their listeners. */
engine.on('after-update', () => {
  for (const touch of held.values()) touch.dropInactive();
});
