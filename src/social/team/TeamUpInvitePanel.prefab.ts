import { comp, ref } from '../../engine/prefab';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { button } from '../../ui/prefabs/buttons';
import { hallPage, personFields, personRow } from './hallPrefabs';
import { TeamUpApplicantItem } from './TeamUpApplicantItem';

const applicant = personRow(
  'applicant',
  comp(TeamUpApplicantItem, { ...personFields, yesBtn: ref('yesBtn', ColorBtn), noBtn: ref('noBtn', ColorBtn) }),
  button('yesBtn', '同意', { at: [206, 30], size: [120, 54], fontSize: 24, color: 'green' }),
  button('noBtn', '忽略', { at: [206, -30], size: [120, 54], fontSize: 24, color: 'blue' }),
);

export default hallPage('TeamUpInvitePanel', '暂无数据，公开的队伍更容易被找到', applicant, 'TeamUpApplicantItem');
