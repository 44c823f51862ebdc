/** What an entity record {kind, code, num} stands for; the code is an id in the table of that kind. */
export enum EntityType {
  Zero = 0,
  Currency = 1, // also meant where no kind is given
  Exp = 2, // experience of any sort
  Item = 3,
  Hero = 4,
  Player = 5,
  Guild = 6,
  Tribute = 7,
  Equip = 8,
  Toy = 9, // treasure
  Rune = 10,
  Magic = 11, // divine weapon
  SummonerSkin = 12,
  HeroSkin = 13,
  GuildFlagIcon = 14,
  GuildFlagBg = 15,
  Fish = 16,
  Title = 17,
  HeadFrame = 18,
  CelestialBook = 19,
  Monster = 10000, // battle unit, shown with the look of a hero
}
