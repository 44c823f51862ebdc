import { ResPath } from '../../core/res/ResPath';
import { InputBlocker } from '../../engine/components/InputBlocker';
import { comp, node, type PrefabNode, ref } from '../../engine/prefab';
import { HeroSpine } from '../../hero/model/HeroSpine';
import { heroModel } from '../../hero/model/heroModelPrefab';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { costButton, iconButton, sideButton } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { landscape, titleBar } from '../../ui/prefabs/frames';
import { fill, row } from '../../ui/prefabs/layouts';
import { scrollList } from '../../ui/prefabs/lists';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { TowerFloorCell } from './TowerFloorCell';

/** A piece of a tower, and what the list leaves free above and below: there stand title and buttons. */
export const FLOOR = [720, 322] as const;
export const FLOORS_TOP = 90;
const FLOORS_BOTTOM = 150;
/** Of the boards on which everybody stands, from the middle of a piece. */
export const GROUND = -130;

const floor = node(
  'floor',
  { size: FLOOR },
  comp(TowerFloorCell, {
    picture: ref('floorPicture', GameSprite),
    storey: ref('storey'),
    floorName: ref('floorName', GameLabel),
    power: ref('floorPower', GameLabel),
    model: ref('guard', HeroSpine),
    passedMark: ref('passedMark'),
    infoBtn: ref('infoBtn', ColorBtn),
    boxBtn: ref('boxBtn', ColorBtn),
    chest: ref('chest', SpinePlayer),
  }),
  sprite('floorPicture', { size: FLOOR }),
  node(
    'storey',
    heroModel('guard', { at: [0, GROUND], scale: 0.8 }),
    node('passedMark', { at: [0, -40], active: false }, picture('ui/common/passed')),
    outlined('floorName', '', { at: [0, 122], fontSize: 28, color: GOLD }),
    outlined('floorPower', '', { at: [0, -148], fontSize: 22 }),
    iconButton('infoBtn', 'icon/scroll', { at: [284, -58], scale: 0.7 }),
  ),
  node(
    'boxBtn',
    { at: [0, 0], size: [220, 200] },
    comp(ColorBtn),
    node('chest', { at: [0, -74], scale: 0.9 }, comp(SpinePlayer, { source: ResPath.spinePath('chest_gold') })),
  ),
);

/** A `TowerView`. `buttons` stand above those that all towers have. */
export const towerScreen = (name: string, ...buttons: PrefabNode[]): PrefabNode =>
  node(
    name,
    { size: [720, 1280] },
    fill(),
    landscape('scenery'),
    scrollList(
      'floors',
      { size: [720, 1280] },
      { type: 'vertical', paddingTop: FLOORS_TOP, paddingBottom: FLOORS_BOTTOM },
      floor,
      { itemClassName: 'TowerFloorCell' },
    ),
    heroModel('climber', { scale: 0.8, zIndex: 1 }),
    node('cloud', { active: false, scale: 9 }, comp(SpinePlayer, { source: ResPath.spinePath('battle/cloud_white') })),
    node('top', { at: [0, 584], size: [420, 76] }, fill({ top: 18 }), titleBar('')),
    node('side', { size: [88, 300] }, fill({ right: 12, top: 110 }), ...buttons),
    node(
      'bottom',
      { at: [0, -568], size: [720, 144] },
      fill({ bottom: 0 }),
      node('ground', { size: [720, 144] }, plate('ui/common/shade')),
      iconButton('closeBtn', 'ui/common/btn_back', { at: [-300, 0] }),
      sideButton('rank', '排行', 'icon/rank', { at: [-202, -2] }),
      sideButton('help', '说明', 'icon/info', { at: [-112, -2] }),
      costButton('fightBtn', '挑 战', { at: [60, 0], fontSize: 30 }),
      node(
        'tries',
        { at: [262, 18], size: [0, 44] },
        row(6),
        sprite('ticketIcon', { size: [42, 42] }),
        outlined('times', '', { size: [90, 34], fontSize: 26 }),
        iconButton('buyBtn', 'ui/common/btn_plus', { size: [40, 40] }),
      ),
      node(
        'nextTry',
        { at: [262, -24], size: [0, 30] },
        row(4),
        text('nextTime', '', { fontSize: 20, color: MUTED }),
        text('nextText', '后恢复', { fontSize: 20, color: MUTED }),
      ),
    ),
    node('cover', { size: [720, 1280], active: false }, fill(), comp(InputBlocker)),
  );
