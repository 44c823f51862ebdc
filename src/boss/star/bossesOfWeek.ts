import { ResPath } from '../../core/res/ResPath';
import { weekDayName } from '../../core/time/dailyWindow';
import { HeroModule } from '../../hero/HeroModule';
import { heroOfUnit } from '../bossHero';
import { type StarBossRow, StarBossTable } from '../bossTables';

/** One of the star bosses, with its pictures by their paths. */
export interface WeekBoss {
  card: string;
  image: string;
  name: string;
  /** 周一、周四开启 */
  days: string;
  /** It isn't the one whom the player fights today. */
  isGray: boolean;
}

export const bossName = (row: StarBossRow, i: number): string =>
  HeroModule.Ins.heroName(heroOfUnit(row.pos?.[i]?.[1][0])) ?? '';

export const bossImage = (row: StarBossRow, i: number): string => {
  const image = row.bossImage?.[i];
  return image ? ResPath.iconPath(image) : '';
};

/** Each boss once, with all its days. `today` is the function that keeps the team against today's. */
export function bossesOfWeek(today: number): WeekBoss[] {
  const bosses = new Map<number, Omit<WeekBoss, 'days'> & { days: string[] }>();
  for (const row of StarBossTable.store.getValues()) {
    row.heroClass?.forEach(([funcId], i) => {
      const card = row.cardBg?.[i];
      const known = bosses.get(funcId) ?? {
        card: card ? ResPath.uiPath(card) : '',
        image: bossImage(row, i),
        name: bossName(row, i),
        days: [],
        isGray: funcId !== today,
      };
      known.days.push(weekDayName[row.code]!);
      bosses.set(funcId, known);
    });
  }
  const sorted = [...bosses].sort(([a], [b]) => a - b);
  return sorted.map(([, boss]) => ({ ...boss, days: `${boss.days.join('、')}开启` }));
}
