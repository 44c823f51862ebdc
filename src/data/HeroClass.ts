export enum HeroClass {
  Common = 0,
  Warrior = 1,
  Tank = 2,
  Assassin = 3,
  Pastor = 4,
  Support = 5,
  Shooter = 6,
}

const job = (name: string, picture: string) => ({
  name,
  icon: `shuzhi/class/${picture}`,
  bigIcon: `shuzhi/class/${picture}_big`,
  tabIcon: `shuzhi/class/${picture}_tab`,
});

export const HeroJobInfo: Readonly<Record<number, ReturnType<typeof job>>> = {
  [HeroClass.Common]: { name: '', icon: '', bigIcon: '', tabIcon: '' },
  [HeroClass.Warrior]: job('战士', 'warrior'),
  [HeroClass.Tank]: job('坦克', 'tank'),
  [HeroClass.Assassin]: job('刺客', 'assassin'),
  [HeroClass.Pastor]: job('法师', 'pastor'),
  [HeroClass.Support]: job('辅助', 'support'),
  [HeroClass.Shooter]: job('射手', 'shooter'),
};
