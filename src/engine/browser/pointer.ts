import { engine } from '../Engine';
import { touches } from '../input/touches';

/** Feeds fingers, and the mouse as finger 0, to the scene. */
export function listenToPointer(canvas: HTMLCanvasElement): void {
  canvas.style.touchAction = 'none';
  const fingers = new Map<number, number>();

  const listen = (type: string, react: (finger: number, x: number, y: number) => void) =>
    canvas.addEventListener(type, event => {
      const { pointerId, clientX, clientY } = event as PointerEvent;
      if (type === 'pointerdown') {
        if ((event as PointerEvent).button !== 0) return;
        fingers.delete(pointerId); // the end of its last touch may never have come
        let free = 0;
        while ([...fingers.values()].includes(free)) free++;
        fingers.set(pointerId, free);
        canvas.setPointerCapture(pointerId);
      }
      const finger = fingers.get(pointerId);
      if (finger === undefined) return;
      const bounds = canvas.getBoundingClientRect();
      react(finger, (clientX - bounds.left) / engine.screen.scale, (bounds.bottom - clientY) / engine.screen.scale);
      if (type === 'pointerup' || type === 'pointercancel') fingers.delete(pointerId);
    });

  listen('pointerdown', (finger, x, y) => touches.down(finger, x, y));
  listen('pointermove', (finger, x, y) => touches.move(finger, x, y));
  listen('pointerup', (finger, x, y) => touches.up(finger, x, y));
  listen('pointercancel', finger => touches.cancel(finger));
}
