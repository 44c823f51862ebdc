import type { BattleRecord } from '../../battle/BattleRecord';
import type { BattleStartArgs } from '../../battle/BattleStartArgs';
import type { BattleUnitInfo } from '../../battle/BattleUnitInfo';
import { AiMode, AppearKind, FieldMode } from '../../battle/BattleViewEnum';
import { campOf } from '../../battle/unitId';
import { BattleModule } from '../../battle/view/BattleModule';
import { BattleCamp } from '../../data/BattleEnum';

/** The wave that is fought for, in a mode whose battles follow one another without end. */
export interface HangupWave {
  stage: number;
  /** From 1. */
  wave: number;
  /** 0: the server has fought it already. */
  aiType: number;
  /** Nothing for a wave that the tables lack. */
  roundLimit?: number;
  figure?: BattleUnitInfo;
}

/** Gets a battle that has just come ready to be shown: who computes it, who joins it, and how it begins. */
export function dressBattle(
  record: BattleRecord,
  { stage, wave, aiType, roundLimit, figure }: HangupWave,
  { args, ...start }: Partial<BattleStartArgs> = {},
  fieldMode = FieldMode.Hangup,
): void {
  if (aiType === 0) record.aiMode = AiMode.SCRIPT;
  else record.aiMode = hasHeroes(record) ? AiMode.NORMAL : AiMode.GUIDE;
  if (roundLimit) record.maxRound = roundLimit;
  record.fieldMode = fieldMode;
  record.extraUnits = figure ? [figure] : [];
  record.argsId = BattleModule.Ins.putStartArgs({ ...start, args: { ...args, aiType, sectionId: stage, round: wave } });
}

/** New players fight alone at first. */
export const hasHeroes = ({ teams }: BattleRecord): boolean => Boolean(teams[0]?.units?.length);

/** Of waves that are about nothing special. Who has nobody yet sees the next enemies a little later. */
export const usualLook = (record: BattleRecord): Partial<BattleStartArgs> => ({
  appearKind: AppearKind.RightAppear,
  args: { delay: hasHeroes(record) ? -0.5 : 0 },
});

/** What is left of the player's side, by the units' ids. */
export const ownLives = ({ endLives }: BattleRecord): Record<number, number> =>
  Object.fromEntries([...endLives].filter(([id]) => campOf(id) === BattleCamp.Attacker));
