import { NumFormat } from '../../../core/text/NumFormat';
import { BattleCamp } from '../../../data/BattleEnum';
import { BattleType } from '../../../data/BattleType';
import type { BattleRecord } from '../../BattleRecord';
import { campOf } from '../../unitId';

/** "积分：+5", with the caption in the usual colour. */
export interface ScoreLine {
  caption: string;
  value: string;
  /** "#rrggbb" */
  color?: string;
}

/** None, for instance, when the mode knows only the scores of another battle. */
export type ResultScores = (record: BattleRecord, hasWon: boolean) => ScoreLine[];

const RISEN = '#40e843';
const FALLEN = '#f94b4b';

/** What has changed by the battle: green if it has risen. */
export const changeLine = (caption: string, change: number): ScoreLine => ({
  caption,
  value: change >= 0 ? `+${change}` : String(change),
  color: change > 0 ? RISEN : FALLEN,
});

/** What the guild's boss has lost. */
function damageDone({ teams, entityResults = [] }: BattleRecord): ScoreLine[] {
  const boss = teams.find(({ camp }) => camp === BattleCamp.Defender);
  let damage = 0;
  for (const { life } of boss?.units ?? []) damage += Number(life);
  for (const { entityId, life } of entityResults) if (campOf(entityId) === BattleCamp.Defender) damage -= Number(life);
  return [{ caption: '造成伤害：', value: NumFormat.formatNum(damage) }];
}

/** What the window with a battle's result tells besides victory and rewards. Each mode adds its own. */
export const resultScores = new Map<BattleType, ResultScores>([[BattleType.GuildBoss, damageDone]]);
