import { EditBox } from '../../engine/components/EditBox';
import { Toggle } from '../../engine/components/Toggle';
import { ToggleGroup } from '../../engine/components/ToggleGroup';
import { BoundHandler } from '../../engine/input/BoundHandler';
import { comp, type NestedRecord, type NodeProps, node, type PrefabNode, record, ref } from '../../engine/prefab';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { button } from '../../ui/prefabs/buttons';
import { INK, MUTED, PALE } from '../../ui/prefabs/colors';
import { panel } from '../../ui/prefabs/frames';
import { inputBox } from '../../ui/prefabs/inputBox';
import { row } from '../../ui/prefabs/layouts';
import { scrollColumn } from '../../ui/prefabs/lists';
import { plate, sprite } from '../../ui/prefabs/pictures';
import { left, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { COLLECTION } from './collection';
import { battleCommands, debugCommands, otherCommands, resourceCommands } from './commandCatalogue';
import type { GMCommandItem } from './GMCommandItem';
import { GMCommandPage } from './GMCommandPage';
import { GMCommandRow } from './GMCommandRow';
import { GMCommandTabs } from './GMCommandTabs';
import { GMTestBattlePanel } from './GMTestBattlePanel';

const WIDTH = 644;
const HEIGHT = 860;
const BOXES = 300;

const editBox = (name: string, width: number, placeholder = '', props: NodeProps = {}): PrefabNode =>
  inputBox(name, { size: [width, 52], ...props }, { placeholder }, { size: [width - 20, 40], fontSize: 22 });

/** A part is found by its name, which no other page may have. */
const commandRow = (page: string) =>
  node(
    'command',
    { size: [WIDTH, 68] },
    plate('ui/common/row_light'),
    comp(GMCommandRow, {
      lb_name: ref(`${page} lb_name`, GameLabel),
      btn_ok: ref(`${page} btn_ok`, ScaleButton),
      btn_add: ref(`${page} btn_add`, ColorBtn),
      boxes: ref(`${page} boxes`),
      mark: ref(`${page} mark`, GameSprite),
    }),
    node(
      `${page} btn_add`,
      { at: [-292, 0], size: [52, 60] },
      comp(ColorBtn),
      sprite(`${page} mark`, { size: [36, 36] }),
    ),
    text(`${page} lb_name`, '', { at: [-262, 0], size: [168, 40], color: INK, fontSize: 24, ...left }),
    node(`${page} boxes`, { at: [62, 0], size: [BOXES, 52] }, row(6), editBox(`${page} box`, BOXES)),
    button(`${page} btn_ok`, '开启', { at: [268, 0], size: [96, 54], fontSize: 24 }),
  );

function page(name: string, pageName: string, items: NestedRecord<GMCommandItem>[], above?: PrefabNode): PrefabNode {
  const room = above ? above.size![1] + 10 : 0;
  const place = { at: [0, -room / 2], size: [WIDTH, HEIGHT - room], spacing: 6 } as const;
  const list = scrollColumn(`${name} list`, place, commandRow(name));
  list.components.push(comp(LayoutListView, { itemComponentName: 'GMCommandRow', emptyNode: ref(`${name} empty`) }));
  return node(
    name,
    { size: [WIDTH, HEIGHT] },
    comp(GMCommandPage, { items, list: ref(`${name} list`, LayoutListView), pageName }),
    list,
    text(`${name} empty`, '点亮其他页面命令前的星星，即可收藏到这里', { fontSize: 24, color: MUTED, active: false }),
    ...(above ? [above] : []),
  );
}

const caption = (string: string, x: number, y: number) =>
  text('caption', string, { at: [x, y], size: [80, 36], fontSize: 24, ...left });

const testBattle = panel(
  'testBattle',
  { at: [0, HEIGHT / 2 - 140], size: [WIDTH, 280] },
  comp(GMTestBattlePanel, {
    editBox_team1: ref('editBox_team1', EditBox),
    editBox_team2: ref('editBox_team2', EditBox),
    editBox_playerID1: ref('editBox_playerID1', EditBox),
    editBox_playerID2: ref('editBox_playerID2', EditBox),
    teamBtn: ref('teamBtn', ScaleButton),
    playerBtn: ref('playerBtn', ScaleButton),
  }),
  caption('队伍1', -300, 100),
  editBox('editBox_team1', 400, '单位code，用逗号分隔', { at: [-10, 100] }),
  caption('队伍2', -300, 40),
  editBox('editBox_team2', 400, '单位code，用逗号分隔', { at: [-10, 40] }),
  button('teamBtn', '开启', { at: [250, 70], size: [110, 60], fontSize: 24 }),
  caption('玩家ID', -300, -40),
  editBox('editBox_playerID1', 400, '缺省表示自己', { at: [-10, -40] }),
  caption('玩家ID', -300, -100),
  editBox('editBox_playerID2', 400, '缺省表示自己', { at: [-10, -100] }),
  button('playerBtn', '开启', { at: [250, -70], size: [110, 60], fontSize: 24 }),
);

const tab = (name: string): PrefabNode =>
  node(
    `${name}Tab`,
    { size: [124, 60] },
    plate('ui/common/tab_normal'),
    comp(Toggle, {
      checkMark: ref(`${name}Chosen`),
      handlers: [record(BoundHandler, { target: ref('console'), component: 'GMCommandTabs', handler: 'onToggle' })],
    }),
    text('caption', name, { fontSize: 26, color: PALE }),
    node(
      `${name}Chosen`,
      { size: [124, 60] },
      plate('ui/common/tab_selected'),
      text('caption', name, { fontSize: 26, color: INK }),
    ),
  );

/** Pages of commands for testers. */
export const gmConsole = (props: NodeProps): PrefabNode =>
  node(
    'console',
    { size: [WIDTH, HEIGHT + 70], ...props },
    comp(GMCommandTabs, { tabBar: ref('tabs'), pages: ref('pages') }),
    node(
      'tabs',
      { at: [0, HEIGHT / 2 + 5], size: [WIDTH, 60] },
      row(6),
      comp(ToggleGroup),
      ...[COLLECTION, '调试', '资源', '战斗', '其他'].map(tab),
    ),
    node(
      'pages',
      { at: [0, -35], size: [WIDTH, HEIGHT] },
      page('ScrollView_ collection', COLLECTION, []),
      page('ScrollView_debug', '调试', debugCommands),
      page('ScrollView_newResource', '资源', resourceCommands),
      page('ScrollView_battle', '战斗', battleCommands, testBattle),
      page('ScrollView_ other', '其他', otherCommands),
    ),
  );
