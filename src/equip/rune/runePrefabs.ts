import { gearRow } from '../../bag/convert/gearRow';
import { RichText } from '../../engine/components/RichText';
import { comp, type Fields, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import type { Class } from '../../engine/registry';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { picture, sprite } from '../../ui/prefabs/pictures';
import { tabBar } from '../../ui/prefabs/tabs';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { RuneBaseItem } from './RuneBaseItem';
import type { RuneRowItem } from './RuneRowItem';

/** A row about a rune. Its other fields are those of the class. */
export const runeRow = <Row extends RuneRowItem<object>>(
  name: string,
  cls: Class<Row>,
  fields: Fields<Row>,
  ...parts: PrefabNode[]
): PrefabNode =>
  gearRow(
    name,
    comp<Class<RuneRowItem<object>>>(cls, {
      icon: ref('rowIcon', ItemIcon),
      nameLabel: ref('rowName', GameLabel),
      attrs: ref('rowAttrs', RichText),
      ...fields,
    }),
    ...parts,
  );

/** "levelTabs", and before them "levelTitle" with what is chosen. */
export const levelFilter = (props: NodeProps): PrefabNode =>
  node(
    'levelFilter',
    props,
    text('levelCaption', '等级:', { at: [-284, 0], ...left, fontSize: 24, color: MUTED }),
    outlined('levelTitle', '', { at: [-226, 0], ...left, fontSize: 24 }),
    tabBar('levelTabs', { at: [60, 0], tab: [62, 52], spacing: 2 }),
  );

/** "colorTabs". */
export const colorFilter = (props: NodeProps): PrefabNode =>
  node(
    'colorFilter',
    props,
    text('colorCaption', '类型:', { at: [-284, 0], ...left, fontSize: 24, color: MUTED }),
    tabBar('colorTabs', { at: [60, 0], tab: [110, 60], spacing: 4, iconSize: 48 }),
  );

const SLOT = 84;

/** A place for a rune. */
export const runeSlot = (name: string, props: NodeProps = {}): PrefabNode =>
  node(
    name,
    { size: [SLOT, SLOT], ...props },
    comp(ScaleButton),
    comp(RuneBaseItem, {
      button: ref(name, ScaleButton),
      socket: ref(`${name}Socket`, GameSprite),
      runeIcon: ref(`${name}Icon`, GameSprite),
      runeEffect: ref(`${name}Effect`, SpinePlayer),
      runeLevel: ref(`${name}Level`, GameLabel),
      addIcon: ref(`${name}Add`),
      lockIcon: ref(`${name}Lock`),
      lockLb: ref(`${name}Stage`, GameLabel),
      redPoint: ref(`${name}Dot`),
      choose: ref(`${name}Choose`),
    }),
    sprite(`${name}Socket`, { size: [SLOT + 8, SLOT + 8] }),
    node(`${name}Add`, { scale: 0.6 }, picture('ui/common/btn_add')),
    sprite(`${name}Icon`, { size: [62, 62] }),
    node(`${name}Effect`, { scale: 0.8 }, comp(SpinePlayer)),
    node(`${name}Lock`, { at: [0, 4], scale: 0.6 }, picture('ui/common/lock')),
    outlined(`${name}Stage`, '', { at: [0, -28], fontSize: 20 }),
    outlined(`${name}Level`, '', { at: [24, -26], fontSize: 24, color: GOLD }),
    node(`${name}Choose`, { opacity: 0 }, picture('ui/rune/socket_selected_gold')),
    node(`${name}Dot`, { at: [32, 32] }, picture('ui/common/red_dot')),
  );
