import type { TeamBoardData, TeamMap } from '../../../battle/formation/board/TeamHeroItem';
import { askReplacement } from '../../../battle/formation/pick/askReplacement';
import { type HeroPickArgs, HeroPickPanel } from '../../../battle/formation/pick/HeroPickPanel';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import { ViewEventType } from '../../../ui/view/ViewEventType';
import { CanyonStageState, HeroChangeType } from '../CanyonEnum';
import { CanyonHeroProxy } from '../CanyonHeroProxy';
import { CanyonModule } from '../CanyonModule';
import { CanyonModuleEventType } from '../CanyonModuleEventType';
import { CanyonProxy } from '../CanyonProxy';
import { sampleCanyon } from '../sampleCanyon';
import { goIntoBattle } from './goIntoBattle';
import { showTalents } from './showTalents';

const tips: Partial<Record<CanyonStageState, string>> = {
  [CanyonStageState.Ready]: '即将开始挑战，可调整出战阵容',
  [CanyonStageState.Fighting]: '挑战进行中，调整后的阵容从下一波开始生效',
};

/** During a run: the player changes the team that fights in it. */
@RegisterClass('CanyonFormationView')
export class CanyonFormationView extends HeroPickPanel {
  private readonly talentBtn = this.c('talentBtn', ColorBtn);

  protected override get options(): HeroPickArgs {
    return {
      heroes: CanyonModule.Ins.heroes.flatMap(({ hero }) => hero ?? []),
      sortHeroes: true,
      lineupSource: lineup,
      onConfirm: () => CanyonProxy.Ins.saveFormation({ formation: this.board.snapshot().formation }),
    };
  }

  private get status(): CanyonStageState {
    return CanyonModule.Ins.info?.status ?? CanyonStageState.Zero;
  }

  /** Without a run the server has no team that could change. */
  protected override get teamData(): TeamBoardData {
    const { board } = this;
    const data = { ...super.teamData, askRemove: (uuid: string) => askReplacement(board, uuid, this.heroes) };
    board.keepLocal = !this.status;
    if (!this.status) return data;
    const proxy = CanyonHeroProxy.Ins;
    const { Zero, Replace } = HeroChangeType;
    return {
      ...data,
      get teamMap() {
        return lineup();
      },
      onPut: uuid => proxy.placeHero({ uuid }),
      onRemove: (uuid, { replaceHeroUuid: next = '' } = { uuid }) =>
        proxy.changeHero({ uuids: [uuid, next], kind: next ? Replace : Zero }),
      onMove: () => proxy.setFormation({ formation: board.snapshot().formation }),
    };
  }

  protected override onShow(): void {
    super.onShow();
    const canyon = CanyonModule.Ins;
    this.listen(this.talentBtn, TouchEventType.Click, showTalents);
    this.listen(canyon, CanyonModuleEventType.HeroesChanged, () => this.refresh());
    this.listen(canyon, CanyonModuleEventType.InfoChanged, this.showStatus);
    this.listen(canyon, CanyonModuleEventType.ChallengeStarted, () => goIntoBattle(this));
    this.listen(UIMgr.Ins, ViewEventType.Loaded, (_: UIMgr, [view]: [string]) => {
      if (view === 'CanyonWaveView') this.close();
    });
  }

  override refresh(): void {
    this.showStatus();
    this.takeHeroes();
    this.board.setData(this.teamData);
    this.showHeroes();
  }

  private showStatus(): void {
    this.tip.string = tips[this.status] ?? '拖动灵将调整站位，点击灵将更换';
    this.okBtn.node.active = this.status !== CanyonStageState.Fighting;
  }
}

/** Who fights, and where. */
function lineup(): TeamMap {
  const { Ins: canyon } = CanyonModule;
  return new Map(canyon.onPosUuids.map(uuid => [uuid, canyon.getHeroState(uuid)?.hero?.pos ?? 0]));
}

sampleArgs(CanyonFormationView, () => {
  sampleCanyon();
  return {};
});
