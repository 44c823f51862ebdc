import type { TeamBoardData } from '../../battle/formation/board/TeamHeroItem';
import { askReplacement } from '../../battle/formation/pick/askReplacement';
import { type HeroPickArgs, HeroPickPanel } from '../../battle/formation/pick/HeroPickPanel';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { toast } from '../../core/open/toast';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { MineHeroChangeKind } from './MineClearanceEnum';
import { MineClearanceFightProxy } from './MineClearanceFightProxy';
import { MineClearanceModule } from './MineClearanceModule';
import { MineClearanceModuleEventType } from './MineClearanceModuleEventType';
import { sampleHunt } from './sampleHunt';

/** Here the player says who hunts in the tomb. The server hears of each change, and of the whole team at the start. */
@RegisterClass('MineHeroChooseView')
export class MineHeroChooseView extends HeroPickPanel {
  protected override get options(): HeroPickArgs {
    return {
      heroes: MineClearanceModule.Ins.pool,
      sortHeroes: true,
      tipText: '拖动灵将调整站位，点击灵将更换',
      onConfirm: uuids => this.askStart(uuids),
    };
  }

  protected override get teamData(): TeamBoardData {
    const { board } = this;
    const proxy = MineClearanceFightProxy.Ins;
    const { Remove, Replace } = MineHeroChangeKind;
    return {
      ...super.teamData,
      onPut: uuid => {
        proxy.heroUp({ uuid });
        this.showHeroes();
      },
      askRemove: uuid => {
        if (board.placedCount > 1) askReplacement(board, uuid, this.heroes);
        else toast.show('至少保留一名灵将');
      },
      onRemove: (uuid, { replaceHeroUuid: next } = { uuid }) => {
        proxy.changeHero(next ? { uuids: [uuid, next], kind: Replace } : { uuids: [uuid], kind: Remove });
        this.showHeroes();
      },
      onMove: () => proxy.setOrder({ formation: board.snapshot().formation }),
    };
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(MineClearanceModule.Ins, MineClearanceModuleEventType.PoolLoaded, this.showPool);
  }

  override refresh(): void {
    MineClearanceFightProxy.Ins.getPool();
    this.showPool();
  }

  /** Who has been placed already stays there. */
  private showPool(): void {
    this.takeHeroes();
    this.board.redraw();
    this.showHeroes();
  }

  private askStart(uuids: readonly (string | undefined)[]): void {
    const formation = Object.fromEntries(uuids.flatMap((uuid, i) => (uuid ? [[i + 1, uuid]] : [])));
    if (uuids.some(Boolean)) UIMgr.Ins.open('MineStartConfirmPopup', ViewLayerType.Window, { formation });
    else toast.show('请选择出战灵将');
  }
}

sampleArgs(MineHeroChooseView, () => {
  sampleHunt();
  return {};
});
