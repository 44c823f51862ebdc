import { engine } from '../../engine/Engine';

/** The whole design can be seen; a higher screen shows more above, a wider one more at the sides. */
export function fitDesign(): void {
  engine.setDesignSize(720, 1280, 'whole');
}
