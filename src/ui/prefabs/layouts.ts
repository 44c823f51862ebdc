import { Layout } from '../../engine/components/Layout';
import { type Distance, Widget } from '../../engine/components/Widget';
import { comp, type PrefabComponent } from '../../engine/prefab';

type Edges = Partial<Record<'left' | 'right' | 'top' | 'bottom' | 'centerX' | 'centerY', Distance>>;

/** Fills the parent, or keeps the given distances from its edges. */
export const fill = (edges: Edges = { left: 0, right: 0, top: 0, bottom: 0 }): PrefabComponent => comp(Widget, edges);

/** Fills a window that fills the screen, and what the notch takes above it. */
export const behindNotch = fill({ left: 0, right: 0, top: -200, bottom: 0 });

/** Children side by side; the node grows with them. */
export const row = (spacingX = 0): PrefabComponent =>
  comp(Layout, { type: 'horizontal', resizeMode: 'container', spacingX });

/** Children one below the other, with room above and below them; the node grows with them. */
export const column = (spacingY = 0, paddingTop = 0, paddingBottom = paddingTop): PrefabComponent =>
  comp(Layout, { type: 'vertical', resizeMode: 'container', spacingY, paddingTop, paddingBottom });
