import { comp, node, ref } from '../../engine/prefab';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { scrollColumn } from '../../ui/prefabs/lists';
import { picture, plate } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { LoginAreaItem } from './LoginAreaItem';
import { LoginServerItem } from './LoginServerItem';

const HEIGHT = 760;
const TAB = [170, 72] as const;
const ROW = [430, 92] as const;

const sprite = () => comp(GameSprite, { type: 'sliced', sizeMode: 'custom' });

const tab = node(
  'tab',
  { size: TAB },
  comp(LoginAreaItem, {
    lb_name: ref('tabName', GameLabel),
    normalBg: ref('normalBg'),
    selectedBg: ref('selectedBg'),
    touchable: true,
  }),
  node('normalBg', { size: TAB }, plate('ui/common/tab_normal')),
  node('selectedBg', { size: TAB }, plate('ui/common/tab_selected')),
  outlined('tabName', '', { size: [150, 36], fontSize: 26 }),
);

const server = node(
  'server',
  { size: ROW },
  sprite(),
  comp(LoginServerItem, {
    bg: ref('server', GameSprite),
    stateIcon: ref('stateIcon', GameSprite),
    stateText: ref('stateText', GameLabel),
    newTag: ref('newTag'),
    serverName: ref('serverName', GameLabel),
    rolePanel: ref('rolePanel'),
    roleName: ref('roleName', GameLabel),
    power: ref('power', GameLabel),
    head: ref('head', GameSprite),
    touchable: true,
  }),
  node('stateIcon', { at: [-186, 0], size: [30, 30] }, sprite()),
  text('serverName', '', {
    at: [-160, 0],
    size: [144, 36],
    anchor: [0, 0.5],
    fontSize: 26,
    horizontalAlign: 'left',
    overflow: 'shrink',
  }),
  node(
    'rolePanel',
    { at: [60, 0], size: [180, 80] },
    node('head', { at: [-40, 0], size: [64, 64] }, sprite()),
    text('roleName', '', { at: [0, 14], size: [92, 28], anchor: [0, 0.5], fontSize: 20, horizontalAlign: 'left' }),
    text('power', '', {
      at: [0, -14],
      size: [92, 26],
      anchor: [0, 0.5],
      fontSize: 18,
      color: GOLD,
      horizontalAlign: 'left',
    }),
  ),
  outlined('stateText', '', { at: [182, 0], fontSize: 22 }),
  node('newTag', { at: [-192, 32], scale: 0.8 }, picture('ui/common/new')),
);

const list = (name: string, x: number, width: number, itemComponentName: string, cell: typeof tab) => {
  const made = scrollColumn(name, { at: [x, -26], size: [width, HEIGHT], spacing: 6 }, cell);
  made.components.push(comp(LayoutListView, { itemComponentName }));
  return made;
};

export default popupFrame(
  'ServerListView',
  '选择服务器',
  [670, 880],
  list('groups', -226, TAB[0], 'LoginAreaItem', tab),
  list('servers', 88, ROW[0], 'LoginServerItem', server),
  text('emptyTip', '还没有角色，选一个区服开始吧', { at: [88, -26], fontSize: 26, color: MUTED }),
);
