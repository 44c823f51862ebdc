import choice from '../../../equip/rune/RuneListPopup.prefab';

export default { ...choice, name: 'LineupRunePopup' };
