import { ComponentState } from '../../engine/Component';
import type { ViewTransition } from '../view/transitions/ViewTransition';

/** Opens the cells of a list one after the other. */
export class StaggeredOpening {
  /** As the first cell had them, by the transition's place; all cells are built alike. */
  private readonly delays: { open: number; close: number }[] = [];

  /** So many seconds later than the transitions say themselves. The first of them tells the end. */
  open(transitions: readonly ViewTransition[], delay: number, done: () => void): void {
    transitions.forEach((transition, place) => {
      transition.enabled = true;
      // A cell that is used again may stand elsewhere. A new one looks where it stands when it starts.
      if (transition._state === ComponentState.Started) transition['setArgs']();
      const { openDelay, closeDelay } = transition;
      const own = (this.delays[place] ??= { open: openDelay, close: closeDelay });
      transition.openDelay = own.open + delay;
      transition.closeDelay = own.close + delay;
      transition.doOpen(place ? undefined : done);
    });
  }
}
