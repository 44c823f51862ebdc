import { InputBlocker } from '../../engine/components/InputBlocker';
import { Layout } from '../../engine/components/Layout';
import { comp, node } from '../../engine/prefab';
import { attrRow } from '../../ui/common/attr/attrPrefabs';
import { skillIcon } from '../../ui/common/skill/skillPrefabs';
import { costButton, iconButton } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { layoutList } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';

const WIDTH = 520;

export default node(
  'SummonerSkillPopup',
  { size: [WIDTH + 60, 0] },
  plate('ui/common/popup'),
  comp(InputBlocker),
  comp(Layout, { type: 'vertical', resizeMode: 'container', spacingY: 22, paddingTop: 36, paddingBottom: 36 }),
  node(
    'head',
    { size: [WIDTH, 110] },
    skillIcon('icon', { at: [55 - WIDTH / 2, 0] }, { fields: { noTip: true } }),
    outlined('skillName', '', { at: [134 - WIDTH / 2, 22], size: [310, 44], fontSize: 34, color: GOLD, ...left }),
    text('skillType', '', { at: [134 - WIDTH / 2, -24], fontSize: 24, color: MUTED, ...left }),
    iconButton('closeBtn', 'ui/common/btn_close', { at: [WIDTH / 2 + 6, 66] }),
  ),
  text('desc', '', {
    size: [WIDTH, 30],
    overflow: 'resizeHeight',
    fontSize: 26,
    lineHeight: 38,
    horizontalAlign: 'left',
  }),
  node(
    'attrGroup',
    { size: [WIDTH, 0] },
    plate('ui/common/shade'),
    comp(Layout, { type: 'vertical', resizeMode: 'container', paddingTop: 8, paddingBottom: 8 }),
    layoutList(
      'attrs',
      { size: [WIDTH - 20, 0] },
      { type: 'vertical' },
      attrRow('attr', { size: [WIDTH - 20, 44], fontSize: 26 }),
    ),
  ),
  costButton('unlockBtn', '学 习', { size: [260, 96], fontSize: 28 }),
);
