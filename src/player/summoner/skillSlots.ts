import { comp, type Fields, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import type { Class } from '../../engine/registry';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { GOLD } from '../../ui/prefabs/colors';
import { layoutList } from '../../ui/prefabs/lists';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { outlined } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import type { SkillSlotBar } from './SkillSlotBar';
import { SkillSlotItem } from './SkillSlotItem';
import { SLOT_COUNT } from './summonerRules';

const SLOT = 96;
const GAP = 32;

const slot = (name: string, props: NodeProps = {}): PrefabNode =>
  node(
    name,
    { size: [SLOT, SLOT], ...props },
    plate('ui/common/cell_empty'),
    comp(SkillSlotItem, {
      icon: ref(`${name}Icon`, GameSprite),
      addImg: ref(`${name}Add`),
      posLabel: ref(`${name}Pos`, GameLabel),
      nameLabel: ref(`${name}Name`, GameLabel),
      selectFrame: ref(`${name}Frame`),
    }),
    sprite(`${name}Icon`, { size: [SLOT - 8, SLOT - 8] }),
    node(`${name}Add`, { scale: 0.9 }, picture('ui/common/btn_add')),
    node(`${name}Frame`, { size: [SLOT + 12, SLOT + 12] }, plate('ui/common/frame_selected')),
    node(
      `${name}Badge`,
      { at: [12 - SLOT / 2, SLOT / 2 - 10], size: [30, 30] },
      plate('ui/common/shade'),
      outlined(`${name}Pos`, '', { fontSize: 22, color: GOLD }),
    ),
    outlined(`${name}Name`, '', { at: [0, -SLOT / 2 - 16], size: [SLOT + GAP - 4, 28], fontSize: 22 }),
  );

/** A `SkillSlotBar`: the slots, joined in the order of the casts. */
export const skillSlots = <Bar extends SkillSlotBar>(
  name: string,
  props: NodeProps,
  bar: Class<Bar>,
  fields: Fields<Bar> = {},
): PrefabNode =>
  node(
    name,
    { size: [SLOT_COUNT * (SLOT + GAP) - GAP, SLOT], ...props },
    comp<Class<SkillSlotBar>>(bar, {
      slots: ref(`${name}List`, LayoutListView<SkillSlotItem>),
      ghost: ref(`${name}Ghost`, SkillSlotItem),
      ...fields,
    }),
    ...Array.from({ length: SLOT_COUNT - 1 }, (_, i) =>
      node(
        `${name}Link${i}`,
        { at: [(i - (SLOT_COUNT - 2) / 2) * (SLOT + GAP), 0], scale: 0.5 },
        picture('ui/common/arrow_right'),
      ),
    ),
    layoutList(`${name}List`, { size: [0, SLOT] }, { type: 'horizontal', spacingX: GAP }, slot('slot')),
    slot(`${name}Ghost`, { active: false, opacity: 200 }),
  );
