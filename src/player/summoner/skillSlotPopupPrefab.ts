import { comp, node, type PrefabNode, ref } from '../../engine/prefab';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { SkillTipIcon } from '../../ui/common/skill/SkillTipIcon';
import { skillIcon } from '../../ui/common/skill/skillPrefabs';
import { button } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { panel, popupFrame } from '../../ui/prefabs/frames';
import { scrollList } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { SkillEquipItem } from './SkillEquipItem';

const ROW = [612, 146] as const;

const row = node(
  'row',
  { size: ROW },
  plate('ui/common/row'),
  comp(SkillEquipItem, {
    icon: ref('rowIcon', SkillTipIcon),
    nameLabel: ref('rowName', GameLabel),
    descLabel: ref('rowDesc', GameLabel),
    button: ref('rowBtn', ColorBtn),
  }),
  skillIcon('rowIcon', { at: [-238, 0] }),
  outlined('rowName', '', { at: [-170, 46], size: [300, 36], fontSize: 28, color: GOLD, ...left }),
  text('rowDesc', '', {
    at: [-170, -18],
    size: [316, 88],
    anchor: [0, 0.5],
    horizontalAlign: 'left',
    fontSize: 22,
    lineHeight: 28,
    wrap: true,
  }),
  button('rowBtn', '', { at: [226, 0], size: [128, 66], fontSize: 26 }),
);

interface Captions {
  title: string;
  /** Below the slots. */
  hint: string;
  /** While there are no skills. */
  empty: string;
}

/** The nodes of a `SkillSlotPopup`; `bar` has the slots, and is called "slots". */
export const skillSlotPopup = (name: string, bar: PrefabNode, { title, hint, empty }: Captions): PrefabNode =>
  popupFrame(
    name,
    title,
    [672, 980],
    panel(
      'slotPanel',
      { at: [0, 336], size: [620, 206] },
      bar,
      text('slotHint', hint, { at: [0, -76], fontSize: 22, color: MUTED }),
    ),
    scrollList('list', { at: [0, -120], size: [620, 676] }, { type: 'vertical', spacingY: 8 }, row, {
      itemClassName: 'SkillEquipItem',
    }),
    text('emptyHint', empty, { at: [0, -80], fontSize: 28, color: MUTED }),
  );
