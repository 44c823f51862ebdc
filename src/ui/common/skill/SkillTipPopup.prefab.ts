import { skillIcon, skillText, skillTip } from './skillPrefabs';

export default skillTip(
  'SkillTipPopup',
  skillIcon('head', { at: [-192, 0] }, { fields: { noTip: true } }),
  skillText('desc'),
);
