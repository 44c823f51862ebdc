import { CatchSizeName } from '../data/GameConst';
import { CatchOutcome } from './FishingEnum';
import { SpiritTable } from './fishingTables';
import { formatAge } from './formatAge';

/** What the server tells testers of a catch. */
export interface CatchRecord {
  code: number;
  /** Seconds */
  time: number;
  outcome: CatchOutcome;
  /** The `SpiritKind` for which an attribute has helped. */
  triggered?: number;
  /** It helps to catch them; else to hold them. */
  isHunter?: boolean;
  luck?: number;
  age?: number;
  tough?: number;
  persistence?: number;
  /** A fraction. */
  escapeRate?: number;
  focus?: number;
  reaction?: number;
  escapeGap?: number;
}

export interface LogLine {
  text: string;
  colour?: string;
}

export function logLine(record: CatchRecord): LogLine {
  const { code, time, triggered, isHunter, luck, age = 0, tough, persistence, escapeRate = 0 } = record;
  const { name = `未知${code}`, kind = 0 } = SpiritTable.get(code) ?? {};
  const effect = triggered ? `触发${CatchSizeName[triggered]}${isHunter ? '猎手' : '克星'}` : '未触发效果';
  const spirit = `${effect},${name},${CatchSizeName[kind] ?? ''}`;
  switch (record.outcome) {
    case CatchOutcome.Success:
      return { text: `${spirit},成功,耗时:${time},妖运值:${luck},妖龄${formatAge(age)}`, colour: '#7cffa1' };
    case CatchOutcome.Break:
      return { text: `${effect},符纸碎裂,耗时:${time},强符:${tough},废寝忘食:${persistence}`, colour: '#ff6f77' };
    case CatchOutcome.Escape: {
      const { focus, reaction, escapeGap } = record;
      const flight = `逃跑率:${escapeRate * 100}%,魂印:${focus},反应:${reaction},逃跑差值:${escapeGap}`;
      return { text: `${spirit},逃跑,耗时:${time},${flight}`, colour: '#fff498' };
    }
    default:
      return { text: '' };
  }
}
