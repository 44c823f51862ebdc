import { comp, node } from '../../../engine/prefab';
import { fill } from '../../../ui/prefabs/layouts';
import { plate } from '../../../ui/prefabs/pictures';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';

/** Both reach from the screen's middle to its edge. */
const dusk = (name: string) => node(name, { size: [720, 640], anchor: [0.5, 0] }, plate('battle/ui/edge_dusk'));

export default node(
  'BannerView',
  { size: [720, 1280] },
  fill(),
  dusk('above'),
  dusk('below'),
  node('banner', comp(SpinePlayer)),
);
