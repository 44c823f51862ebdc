import { CountdownLabel } from '../../core/time/CountdownLabel';
import { comp, node, ref } from '../../engine/prefab';
import { button } from '../../ui/prefabs/buttons';
import { MUTED } from '../../ui/prefabs/colors';
import { fill, row } from '../../ui/prefabs/layouts';
import { scrollList } from '../../ui/prefabs/lists';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { BOX, wardrobe } from '../summoner/wardrobePrefab';
import { TitleItem } from './TitleItem';
import { titleBadge } from './titleBadge';

const CELL = [336, 98] as const;
const [WIDTH, HEIGHT] = CELL;

const cell = node(
  'titleCell',
  { size: CELL },
  comp(TitleItem, {
    itemBg: ref('cellBg', GameSprite),
    icon: ref('cellIcon', GameSprite),
    nameLabel: ref('cellName', GameLabel),
    dress: ref('cellWorn'),
    choose: ref('cellChosen'),
    redImg: ref('cellRed'),
  }),
  node('cellBg', { size: CELL }, comp(GameSprite, { type: 'sliced', sizeMode: 'custom' })),
  sprite('cellIcon', { at: [0, 15], size: [200, 64] }),
  text('cellName', '', { at: [0, 24 - HEIGHT / 2], size: [200, 24], fontSize: 18 }),
  node(
    'cellWorn',
    { at: [46 - WIDTH / 2, 24 - HEIGHT / 2], size: [72, 28] },
    plate('ui/common/shade'),
    outlined('cellWornText', '佩戴中', { fontSize: 20, color: '#9dff6a' }),
  ),
  node('cellChosen', { size: [WIDTH + 4, HEIGHT + 4] }, plate('ui/common/selection')),
  node('cellRed', { at: [WIDTH / 2 - 16, HEIGHT / 2 - 16] }, picture('ui/common/red_dot')),
);

export default wardrobe(
  'TitlePanel',
  'ui/bg/bg_moon_garden',
  [
    scrollList(
      'choices',
      { at: [0, 78], size: [688, 320] },
      { type: 'grid', spacingX: 8, spacingY: 6, paddingLeft: 4, paddingTop: 2 },
      cell,
      { itemClassName: 'TitleItem' },
    ),
    node(
      'wayNode',
      { at: [0, -106], size: [0, 44] },
      row(10),
      text('wayCaption', '获取途径：', { fontSize: 22, color: MUTED }),
      text('way', '', { fontSize: 22 }),
      button('jumpBtn', '前往》', { size: [104, 44], color: 'green', fontSize: 20 }),
    ),
  ],
  node('badgePlace', { size: [0, 0] }, fill({ bottom: BOX[1] + 516 }), titleBadge('badge')),
  node(
    'timeRow',
    { at: [12, 0], size: [244, 34] },
    fill({ bottom: BOX[1] + 14 }),
    plate('ui/common/shade'),
    comp(CountdownLabel, { lb_time: ref('time', GameLabel) }),
    node(
      'timeTexts',
      { size: [0, 34] },
      row(6),
      outlined('timeCaption', '', { fontSize: 20 }),
      outlined('time', '', { fontSize: 22 }),
    ),
  ),
);
