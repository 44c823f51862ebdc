import { Prefab } from '../../../engine/assets/Prefab';
import { Widget } from '../../../engine/components/Widget';
import { asset, comp, type NodeProps, node, ref } from '../../../engine/prefab';
import { button } from '../../../ui/prefabs/buttons';
import { picture, plate } from '../../../ui/prefabs/pictures';
import { outlined } from '../../../ui/prefabs/texts';
import { SCROLL_WAY } from '../../clips/AppearClip';
import { comboCounter, fightTexts, sidesBar } from '../hud/hudPrefabs';
import { BattleFxLayerComponent } from '../stage/BattleFxLayerComponent';
import { BattleStage } from '../stage/BattleStage';
import { ShakeComponent } from '../stage/ShakeComponent';
import { ActionPlayerComponent } from './ActionPlayerComponent';
import { BattleLayerComponent } from './BattleLayerComponent';
import { BattlePlayerComponent } from './BattlePlayerComponent';

/** Wide enough for the way that it scrolls. */
const ground = (name: string, props: NodeProps = {}) =>
  node(name, { scale: 1.2, ...props }, picture('ui/bg/bg_spring_meadow'));

/** The stage's origin is the middle of the screen. */
export default node(
  'BattleLayer',
  { size: [720, 1280] },
  comp(BattleLayerComponent, {
    background: ref('background'),
    blackBg: ref('blackBg'),
    unitLayer: ref('units'),
    infoLayer: ref('infos'),
    heroPrefab: asset(Prefab, 'BattleHero'),
    destinyPrefab: asset(Prefab, 'BattleCompanion'),
  }),
  comp(BattleFxLayerComponent, { bgLayer: ref('effectsBelow'), topLayer: ref('effects'), msgLayer: ref('messages') }),
  node(
    'camera',
    comp(ShakeComponent),
    node('background', ground('ground'), ground('next', { at: [SCROLL_WAY, 0], active: false })),
    node('blackBg', { size: [1600, 2400], opacity: 0, color: '#000000' }, plate('ui/common/white')),
    node('effectsBelow'),
    node('units'),
    node('effects'),
    node('infos'),
    node('messages'),
    fightTexts(),
  ),
  node(
    'main',
    comp(BattleStage, { hudNode: ref('BattleLayer'), camera: ref('camera', ShakeComponent) }),
    comp(ActionPlayerComponent, { stageNode: ref('main') }),
    comp(BattlePlayerComponent, {
      stage: ref('main', BattleStage),
      actionPlayer: ref('main', ActionPlayerComponent),
    }),
  ),
  sidesBar(),
  comboCounter(),
  outlined('titleLabel', '', { at: [0, 590], fontSize: 30 }),
  node(
    'controls',
    { size: [720, 80] },
    comp(Widget, { bottom: 20, left: 0, right: 0 }),
    button('speedBtn', '加速', { at: [-280, 0], size: [120, 60], fontSize: 24 }),
    button('skipBtn', '跳过', { at: [280, 0], size: [120, 60], fontSize: 24 }),
  ),
);
