import { SpriteFrame } from '../../../engine/assets/SpriteFrame';
import { InputBlocker } from '../../../engine/components/InputBlocker';
import { Sprite } from '../../../engine/components/Sprite';
import { asset, comp, node } from '../../../engine/prefab';
import { fill } from '../../prefabs/layouts';
import { plate } from '../../prefabs/pictures';
import { FadeTransition } from '../transitions/FadeTransition';

/** Half of the game's width. */
const GAME_EDGE = 360;

const scenery = (name: string) =>
  node(
    name,
    { size: [2048, 1280] },
    comp(Sprite, { frame: asset(SpriteFrame, 'ui/bg/night_surroundings'), type: 'filled', sizeMode: 'custom' }),
  );

const edge = (name: string, side: 1 | -1) =>
  node(
    name,
    { at: [side * GAME_EDGE, 0], size: [48, 1280], anchor: [1, 0.5], scale: [-side, 1] },
    plate('ui/common/side_edge'),
    fill({ top: 0, bottom: 0 }),
    node('beyond', { size: [2048, 1280], anchor: [1, 0.5] }, comp(InputBlocker)),
  );

export default node(
  'SideFrameView',
  { size: [720, 1280] },
  fill(),
  comp(FadeTransition),
  scenery('left'),
  scenery('right'),
  edge('leftEdge', -1),
  edge('rightEdge', 1),
);
