import { skillSlotPopup } from '../../player/summoner/skillSlotPopupPrefab';
import { skillSlots } from '../../player/summoner/skillSlots';
import { AbattoirSkillBar } from './AbattoirSkillBar';

export default skillSlotPopup('AbattoirSkillPopup', skillSlots('slots', { at: [0, 30] }, AbattoirSkillBar), {
  title: '出招设置',
  hint: '主角施法技能选择　Ps:拖拽图标更改技能施法顺序',
  empty: '可前往天命获得技能',
});
