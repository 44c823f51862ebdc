import { SummonerSkillItem } from './SummonerSkillItem';
import { skillSlotPopup } from './skillSlotPopupPrefab';
import { skillSlots } from './skillSlots';

export default skillSlotPopup(
  'SkillEquipPopup',
  skillSlots('slots', { at: [0, 30] }, SummonerSkillItem, { selectMode: true }),
  { title: '技能装备', hint: '点击选择装备的位置', empty: '激活天命，即可习得技能' },
);
