import type { Node } from '../../../engine/Node';
import { ViewTransition } from './ViewTransition';

/** Those that the view on this root plays. */
export function transitionsOf(root: Node | undefined): ViewTransition[] {
  return root?.getComponents(ViewTransition).filter(transition => transition.included) ?? [];
}

/** `done` comes when the last one has ended; at once when there is none. What the root played before tells nobody. */
export function playTogether(root: Node, way: 'open' | 'close', done: () => void): void {
  const transitions = transitionsOf(root);
  for (const transition of transitions) transition.stop();
  const playing = transitions.filter(
    ({ isActive, playOpen, playClose }) => isActive && (way === 'open' ? playOpen : playClose),
  );
  let left = playing.length;
  if (!left) done();
  const end = () => {
    if (--left === 0) done();
  };
  for (const transition of playing) {
    if (way === 'open') transition.doOpen(end);
    else transition.doClose(end);
  }
}
