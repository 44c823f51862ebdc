import { UserCacheMgr } from '../core/storage/UserCacheMgr';
import type { Fish } from '../net/records/Fish';
import { SpiritKind } from './FishingEnum';
import type { SpiritRow } from './fishingTables';

/** What the player has told auto-fishing. 0 is off, and so is what is missing. */
export enum FishingAutoOption {
  /** Keep spirits of this quality or a better one. */
  MinQuality = 0,
  /** 1: keep those that are older than all before. */
  KeepNewRecord = 1,
  /** 1: keep those that are new in the handbook. */
  KeepMarked = 2,
  /** 1: hand in what a bounty asks for. */
  SubmitBounty = 3,
  /** Keep spirits of this `SpiritKind`. With a quality as well, a spirit has to have both. */
  Kind = 4,
  /** 1: what is kept goes into the bag; else the player is asked. */
  AutoPut = 5,
}

export type AutoOptions = { readonly [option in FishingAutoOption]?: number };

/** On the player's device. */
const STORAGE_KEY = 'fishAutoOptions';

export const autoOptions = (): AutoOptions => UserCacheMgr.Ins.getData<AutoOptions>(STORAGE_KEY) ?? {};
export const saveAutoOptions = (options: AutoOptions): void => UserCacheMgr.Ins.setData(STORAGE_KEY, options);

export enum AutoAction {
  Keep,
  Sell,
  Submit,
  /** The player decides. */
  Ask,
  /** There is no room for it. */
  Wait,
}

export interface AutoDecision {
  action: AutoAction;
  /** Why, for the player. */
  note?: string;
}

/** What auto-fishing knows of a catch. */
export interface AutoCatch {
  spirit: Fish;
  /** Nothing for a spirit that our tables don't know. */
  row?: SpiritRow;
  hasRoom: boolean;
  fitsBounty: boolean;
}

export function decide({ spirit, row, hasRoom, fitsBounty }: AutoCatch, options: AutoOptions): AutoDecision {
  if (!row) return { action: AutoAction.Ask };
  const isSpirit = row.kind !== SpiritKind.Rubbish;
  const isOn = (option: FishingAutoOption) => Boolean(options[option]);

  const keep = (note?: string): AutoDecision => {
    if (!isSpirit || !isOn(FishingAutoOption.AutoPut)) return { action: AutoAction.Ask, note };
    return hasRoom ? { action: AutoAction.Keep } : { action: AutoAction.Wait, note: '精魄背包已满' };
  };

  const wanted = isSpirit && whyWanted(spirit, row, options);
  if (wanted) return keep(wanted);
  if (isOn(FishingAutoOption.KeepMarked) && spirit.marked) return keep('新的万妖魂簿精怪');

  if (fitsBounty && isOn(FishingAutoOption.SubmitBounty)) return { action: AutoAction.Submit, note: '已提交悬赏' };
  const { MinQuality, Kind, KeepNewRecord, KeepMarked } = FishingAutoOption;
  const isPicky = [MinQuality, Kind, KeepNewRecord, KeepMarked].some(isOn);
  const note = fitsBounty ? '悬赏正在寻找此精怪' : undefined;
  const kept = fitsBounty || !isPicky ? keep(note) : undefined;
  return kept && kept.action !== AutoAction.Ask ? kept : { action: AutoAction.Sell, note };
}

function whyWanted({ isNewRecord }: Fish, { quality, kind }: SpiritRow, options: AutoOptions): string | undefined {
  const { [FishingAutoOption.MinQuality]: least = 0, [FishingAutoOption.Kind]: wantedKind = 0 } = options;
  const isRight = (least > 0 || wantedKind > 0) && quality >= least && (!wantedKind || kind === wantedKind);
  if (isRight) return wantedKind ? '找到指定种类的精怪' : '达到精怪品质';
  return options[FishingAutoOption.KeepNewRecord] && isNewRecord ? '新的记录' : undefined;
}
