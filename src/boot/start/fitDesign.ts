import { engine } from '../../engine/Engine';

const WIDTH = 720;
const HEIGHT = 1280;

/** The whole design can be seen; a higher screen shows more above, a wider one more at the sides. True for those. */
export function fitDesign(): boolean {
  const { width, height } = engine.screen.window;
  const isWide = width / height > WIDTH / HEIGHT;
  engine.setDesignSize(WIDTH, HEIGHT, isWide ? 'height' : 'width');
  return isWide;
}
