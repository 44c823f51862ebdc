import { RegisterClass } from '../../../core/base/RegisterClass';
import { BattleCamp } from '../../../data/BattleEnum';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { heroModelPath } from '../../../hero/heroModelPath';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import type { BattleRecord } from '../../BattleRecord';
import { unitModel } from '../../unitModel';

export interface Winner {
  /** A skeleton. */
  model: string;
  /** Has done the most damage. */
  isBest: boolean;
}

/** Somebody who cheers. */
@RegisterClass('WinnerItem')
export class WinnerItem extends BaseItem<Winner> {
  @field model!: SpinePlayer;
  @field best!: Node;

  override onRefresh(): void {
    this.model.source = this.data.model;
    this.best.active = this.data.isBest;
  }
}

/** Those of the player's team who still stand. */
export function winnersOf({ teams, isViewerSecond, entityResults = [] }: BattleRecord): Winner[] {
  const camp = isViewerSecond ? BattleCamp.Defender : BattleCamp.Attacker;
  const { units = [] } = teams.find(team => team.camp === camp) ?? {};
  const results = new Map(entityResults.map(result => [result.entityId, result]));
  const damageOf = (id: number) => Number(results.get(id)?.hurt ?? 0);
  const most = Math.max(...units.map(({ entityId }) => damageOf(entityId)));
  return units
    .filter(({ entityId }) => Number(results.get(entityId)?.life ?? 1) > 0)
    .map(({ entityId, code, dermaCode }) => ({
      model: heroModelPath(unitModel(code, dermaCode)?.spine ?? ''),
      isBest: most > 0 && damageOf(entityId) === most,
    }));
}
