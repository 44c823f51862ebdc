import { RuneModule } from '../../../equip/rune/RuneModule';
import { RuneType } from '../../../equip/rune/RuneType';
import type { Rune } from '../../../net/records/Rune';
import { ActModule } from '../../ActModule';
import { ActModuleEventType } from '../../ActModuleEventType';

// What the player puts into the window of a rune activity, and what it is to become. `ActModule` keeps it for all of them.

/** What a chooser is for. */
export enum RuneSelectType {
  Put_On = 0,
  /** What it is to become. */
  Select = 1,
}

export enum RuneItemType {
  Rune = 0,
  Drawing = 1,
}

export interface SwapChoice {
  /** That is put in; it may be gone by now. */
  rune?: Rune;
  /** The item that is put in, or 0. */
  blueprint: number;
  /** A rune's code or a blueprint's; 0 while nothing is chosen. */
  result: number;
}

export function swapChoice(): SwapChoice {
  const { selectedUuid = '', selectedBlueprint: blueprint = 0, selectedCode: result = 0 } = ActModule.Ins;
  return { rune: RuneModule.Ins.getRune(selectedUuid), blueprint, result };
}

/** A rune in the place of another one keeps the result. */
export function putRune(uuid: string): void {
  const acts = ActModule.Ins;
  if (!acts.selectedUuid) acts.selectedCode = 0;
  acts.selectedUuid = uuid;
  acts.selectedBlueprint = 0;
  tellChoice();
}

export function putBlueprint(code: number): void {
  const acts = ActModule.Ins;
  if (!acts.selectedBlueprint) acts.selectedCode = 0;
  acts.selectedBlueprint = code;
  acts.selectedUuid = '';
  tellChoice();
}

/** `customAttrId` is the attribute that a rune of the last level will have. */
export function chooseResult(code: number, customAttrId = 0): void {
  ActModule.Ins.selectedCode = code;
  ActModule.Ins.selectedLevel = customAttrId;
  tellChoice();
}

export function forgetChoice(): void {
  ActModule.Ins.selectedUuid = ActModule.Ins.selectedCode = undefined;
  ActModule.Ins.selectedBlueprint = 0;
}

/** The windows draw it, and the chooser closes. */
function tellChoice(): void {
  ActModule.Ins.emit(ActModuleEventType.DataUpdated);
  RuneModule.Ins.emit(RuneType.AttrPicked);
}
