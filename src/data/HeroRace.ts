export enum HeroRace {
  Common = 0,
  Fire = 1,
  Water = 2,
  Soil = 3,
  Wind = 4,
  None = 5,
  Pet = 6,
}

/** Where lists order heroes by element, the higher number comes first. */
export const ElementSortOrder: Readonly<Record<number, number>> = {
  [HeroRace.None]: 5,
  [HeroRace.Fire]: 4,
  [HeroRace.Water]: 3,
  [HeroRace.Soil]: 2,
  [HeroRace.Wind]: 1,
};

const school = (name: string, picture: string, base = picture, frame = picture) => ({
  name,
  icon: `shuzhi/race/${picture}`,
  smallIcon: `shuzhi/race/${picture}_small`,
  bgSrc: 'shuzhi/race/bg',
  baseSrc: `shuzhi/race/${base}_base`,
  frameSrc: `shuzhi/race/${frame}_frame`,
});

export const ElementSchool: Readonly<Record<number, ReturnType<typeof school>>> = {
  [HeroRace.Common]: school('', 'common'),
  [HeroRace.Fire]: school('火流派', 'fire'),
  [HeroRace.Water]: school('水流派', 'water'),
  [HeroRace.Soil]: school('土流派', 'soil'),
  [HeroRace.Wind]: school('风流派', 'wind'),
  [HeroRace.None]: school('无卡流', 'none'),
  [HeroRace.Pet]: school('灵将', 'pet', 'soil', 'water'),
};
