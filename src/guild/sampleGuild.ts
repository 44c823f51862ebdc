import type { Sent } from '../net/message/message';
import type { GuildBrief } from '../net/records/GuildBrief';

type Guild = Sent<typeof GuildBrief> & { id: number; name: string };

/** The player's friend belongs to it. */
export const sampleGuild: Guild = {
  id: 1,
  name: '听雪阁',
  flagBg: 'bg_blue',
  flagIcon: 'icon_crane',
  level: 3,
  power: 7_090_000,
  notice: '每日签到，同心协力，共闯首领试炼！',
  joinSetting: { freeJoin: true, minLevel: 1 },
};

/** For previews and for the world: each of the first five has another reason why somebody comes in or doesn't. */
export const sampleGuilds: readonly Guild[] = [
  sampleGuild,
  {
    id: 2,
    name: '万剑山庄',
    flagBg: 'bg_red',
    flagIcon: 'icon_sword',
    level: 4,
    power: 2_910_000,
    notice: '入庄须经长老点头，静候佳音。',
    joinSetting: { minLevel: 1 },
  },
  {
    id: 3,
    name: '蓬莱仙岛',
    flagBg: 'bg_green',
    flagIcon: 'icon_mountain',
    level: 1,
    power: 8_360_000,
    notice: '座无虚席，来日再会。',
    joinSetting: { freeJoin: true, minLevel: 1 },
  },
  {
    id: 4,
    name: '青云门',
    flagBg: 'bg_gold',
    flagIcon: 'icon_dragon',
    level: 5,
    power: 14_770_000,
    notice: '只收强者。',
    joinSetting: { freeJoin: true, minPower: 200_000, minLevel: 60 },
  },
  {
    id: 5,
    name: '药王庄',
    flagBg: 'bg_purple',
    flagIcon: 'icon_lotus',
    level: 1,
    power: 3_440_000,
    joinSetting: { freeJoin: true, minLevel: 1 },
  },
  { id: 6, name: '天机阁', flagBg: 'bg_black', flagIcon: 'icon_cloud', level: 5, power: 14_810_000 },
  { id: 7, name: '百花谷', flagBg: 'bg_green', flagIcon: 'icon_lotus', level: 4, power: 14_090_000 },
  { id: 8, name: '太虚观', flagBg: 'bg_blue', flagIcon: 'icon_cloud', level: 3, power: 13_180_000 },
  { id: 9, name: '逍遥派', flagBg: 'bg_purple', flagIcon: 'icon_crane', level: 2, power: 7_580_000 },
  { id: 10, name: '玄冥教', flagBg: 'bg_black', flagIcon: 'icon_sword', level: 2, power: 6_900_000 },
];
