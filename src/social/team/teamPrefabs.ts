import { Color } from '../../engine/Color';
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { button } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { column, row } from '../../ui/prefabs/layouts';
import { picture, plate } from '../../ui/prefabs/pictures';
import { outlined } from '../../ui/prefabs/texts';
import { ColorBlinkComponent } from '../../ui/widgets/ColorBlinkComponent';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { TeamUpApplyPanel } from './TeamUpApplyPanel';
import { TeamUpMemberItem } from './TeamUpMemberItem';
import { TeamUpMembers } from './TeamUpMembers';

const wide = { size: [180, 68], fontSize: 26 } as const;

/** The buttons of a `TeamUpApplyPanel`, side by side. */
export const teamPanel = (name: string, props: NodeProps = {}): PrefabNode =>
  node(
    name,
    { size: [0, 68], ...props },
    row(20),
    comp(TeamUpApplyPanel, {
      noTeam: ref('noTeam'),
      inTeam: ref('inTeam'),
      createBtn: ref('createBtn', ColorBtn),
      hallBtn: ref('hallBtn', ColorBtn),
      applyBtn: ref('applyBtn', ColorBtn),
      quitBtn: ref('quitBtn', ColorBtn),
    }),
    node('noTeam', { size: [0, 68] }, row(), button('createBtn', '创建队伍', wide)),
    button('hallBtn', '组队大厅', { ...wide, color: 'blue' }),
    node(
      'inTeam',
      { size: [0, 68] },
      row(20),
      button('applyBtn', '申请信息', { ...wide, color: 'blue' }),
      button('quitBtn', '退出队伍', { ...wide, color: 'red' }),
    ),
  );

const [WIDTH, HEIGHT] = [150, 260];
const small = { size: [132, 54], fontSize: 22 } as const;

/** A `TeamUpMemberItem`: the figure stands on the node's place. */
const memberPlace = (name: string, at: NodeProps['at']): PrefabNode =>
  node(
    name,
    { at, size: [WIDTH, HEIGHT], anchor: [0.5, 0.25] },
    comp(TeamUpMemberItem, {
      filled: ref(`${name}Filled`),
      empty: ref(`${name}Empty`),
      btnNode: ref(`${name}Menu`),
      lookBtn: ref(`${name}Look`, ColorBtn),
      offBtn: ref(`${name}Off`, ColorBtn),
      transferBtn: ref(`${name}Transfer`, ColorBtn),
      nameTxt: ref(`${name}Name`, GameLabel),
      labelTxt: ref(`${name}Label`, GameLabel),
      figure: ref(`${name}Figure`, SpinePlayer),
    }),
    node(
      `${name}Empty`,
      { size: [WIDTH, HEIGHT], anchor: [0.5, 0.25] },
      node('standing', { opacity: 120, scale: 0.8 }, picture('ui/common/standing_place')),
      node(
        'plus',
        { at: [0, 50] },
        picture('ui/common/btn_plus'),
        comp(ColorBlinkComponent, { color_1: new Color(), color_2: new Color(255, 255, 255, 0), interval: 2 }),
      ),
      outlined('invite', '点击邀请', { at: [0, -20], fontSize: 22 }),
    ),
    node(
      `${name}Filled`,
      { size: [WIDTH, HEIGHT], anchor: [0.5, 0.25] },
      node(`${name}Figure`, { scale: 0.85 }, comp(SpinePlayer)),
      outlined(`${name}Name`, '', { at: [0, -20], size: [WIDTH + 24, 30], fontSize: 22 }),
      outlined(`${name}Label`, '', { at: [0, -46], size: [WIDTH, 28], fontSize: 20, color: GOLD }),
    ),
    node(
      `${name}Menu`,
      { at: [0, 210], size: [156, 0], active: false },
      plate('ui/common/popup'),
      column(8, 12),
      button(`${name}Look`, '查看详情', { ...small, color: 'blue' }),
      button(`${name}Transfer`, '转移队长', small),
      button(`${name}Off`, '踢出队伍', { ...small, color: 'red' }),
    ),
  );

/** `TeamUpMembers` where they stand, the captain's place first. */
export const teamMembers = (
  name: string,
  props: NodeProps & { size: readonly [width: number, height: number] },
  places: readonly (readonly [x: number, y: number])[],
): PrefabNode =>
  node(
    name,
    props,
    comp(TeamUpMembers, { ground: ref(`${name}Ground`) }),
    node(`${name}Ground`, { size: props.size }),
    ...places.map((at, i) => memberPlace(`${name}${i + 1}`, at)),
  );
