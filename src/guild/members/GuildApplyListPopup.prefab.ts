import { comp, node, ref } from '../../engine/prefab';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { button } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { row } from '../../ui/prefabs/layouts';
import { scrollList } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { text } from '../../ui/prefabs/texts';
import { GuildApplicantItem } from './GuildApplicantItem';
import { personFields, personParts, ROW } from './memberPrefabs';

const applicant = node(
  'applicant',
  { size: ROW },
  plate('ui/common/row_light'),
  comp(GuildApplicantItem, {
    ...personFields,
    rejectBtn: ref('rejectBtn', ColorBtn),
    approveBtn: ref('approveBtn', ColorBtn),
  }),
  ...personParts(),
  button('rejectBtn', '拒绝', { at: [140, 0], size: [104, 58], fontSize: 24, color: 'red' }),
  button('approveBtn', '同意', { at: [252, 0], size: [104, 58], fontSize: 24, color: 'green' }),
);

export default popupFrame(
  'GuildApplyListPopup',
  '申请列表',
  [690, 960],
  node(
    'count',
    { at: [0, 396] },
    row(8),
    text('countCaption', '收到请求：', { fontSize: 24, color: MUTED }),
    text('countLb', '', { fontSize: 26, color: GOLD }),
  ),
  scrollList('applicants', { at: [0, 6], size: [ROW[0], 726] }, { type: 'vertical', spacingY: 6 }, applicant, {
    itemClassName: 'GuildApplicantItem',
    emptyTip: ref('emptyTip'),
  }),
  text('emptyTip', '暂无数据', { fontSize: 26, color: MUTED }),
  button('rejectAllBtn', '删除所有', { at: [-150, -412], color: 'red' }),
  button('approveAllBtn', '一键通过', { at: [150, -412], color: 'green' }),
);
