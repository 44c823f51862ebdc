import { ResPath } from '../../core/res/ResPath';
import { node } from '../../engine/prefab';
import { skillIcon } from '../../ui/common/skill/skillPrefabs';
import { picture } from '../../ui/prefabs/pictures';
import { successWindow } from '../obtain/successPrefab';
import { heroSkillIcon } from './heroSkillPrefab';

const skills = node(
  'skills',
  { size: [540, 150] },
  skillIcon('oldSkill', { at: [-130, 16] }, { named: true }),
  node('skillArrow', { at: [0, 16] }, picture('ui/common/arrow_right')),
  heroSkillIcon('changedSkill', { at: [130, 16] }, { named: true }),
);

export default successWindow('AwakeResultPopup', ResPath.spinePath('awaken_success'), { below: [skills] });
