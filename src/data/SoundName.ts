/** Sound effects by use; the values are file names in the sound folder. */
export const SoundName = {
  ButtonPress: 'button_press',
  WindowClose: 'window_close',
  MainTabClose: 'main_tab_close',
  LevelUp: 'level_up',
  Advance: 'advance',
  HeroLevelUp: 'hero_level_up',
  EquipStrengthen: 'equip_strengthen',
  InspireSuccess: 'inspire_success',
  Reward: 'reward',
  RewardPreview: 'reward_preview',
  ResultPop: 'result_pop',
  Collect: 'collect',
  SummonSound: 'summon',
  ToyMake: 'toy_make',
  Victory: 'victory',
  Defeat: 'defeat',
} as const;
