import { EATYE } from '../../../data/EATYE';
import { GoodsState } from '../../../data/GoodsState';
import { activityDotKey, RedDotKey } from '../../../data/RedDotKey';
import { RedDotMgr } from '../../../ui/common/reddot/RedDotMgr';
import { ActModule } from '../../ActModule';
import type { ActPassLevel } from '../../ActPassLevelTable';
import { ActDecorator } from '../../ActRegistry';
import { PassAct } from '../pass/PassAct';
import type { PassRow } from '../pass/passes';
import { type HonorClaim, HonorClaimKind, type HonorConfig, type HonorData, honorLevels, honorRows } from './honorPass';

/** The honour pass. Its window has a second tab with tasks: `HonorTaskAct`. */
@ActDecorator(EATYE.Act303)
export class HonorPassAct extends PassAct<HonorData> {
  override viewName = 'ActHonorPassView';
  override offerView = 'ActHonorPassBuyPopup';
  override readonly praise = '';

  get levels(): ActPassLevel[] {
    return honorLevels(this.code);
  }

  override get rows(): PassRow[] {
    return this.data ? honorRows(this.levels, this.data) : [];
  }

  override get level(): number {
    return this.data?.level ?? 0;
  }

  override get progress(): { has: number; need: number } {
    const expOf = (wanted: number) => this.levels.find(({ level }) => level === wanted)?.exp;
    const start = expOf(this.level) ?? 0;
    return { has: (this.data?.exp ?? 0) - start, need: (expOf(this.level + 1) ?? start) - start };
  }

  /** Of the next level that is worth showing, or else of the last one. */
  get hero(): number {
    const shown = this.levels.filter(({ showcase }) => showcase);
    return (shown.find(({ level }) => level > this.level) ?? shown.at(-1))?.heroId ?? 0;
  }

  override get isBought(): boolean {
    return Boolean(this.data?.activated);
  }

  override get goodsId(): number {
    return ActModule.Ins.getInfo<HonorConfig>(this.code)?.config?.[1] ?? 0;
  }

  override get product(): { code: number } {
    return { code: this.code };
  }

  override claimOf({ id, paidState }: PassRow): HonorClaim {
    return { operT: paidState === GoodsState.CANGET ? HonorClaimKind.Paid : HonorClaimKind.Free, level: id };
  }

  override onBindRedDot(id: number): void {
    RedDotMgr.Ins.addDotChildren(RedDotKey.HonorPass, activityDotKey(id));
  }
}
