import { comp, ref } from '../../engine/prefab';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { button } from '../../ui/prefabs/buttons';
import { hallPage, personFields, personRow } from './hallPrefabs';
import { TeamUpCandidateItem } from './TeamUpCandidateItem';

const candidate = personRow(
  'candidate',
  comp(TeamUpCandidateItem, { ...personFields, inviteBtn: ref('inviteBtn', ColorBtn) }),
  button('inviteBtn', '邀请', { at: [200, 0], size: [130, 60], fontSize: 24 }),
);

export default hallPage('TeamUpCandidatePanel', '', candidate, 'TeamUpCandidateItem');
