import { EffectPool } from '../../battle/view/stage/EffectPool';
import { HeroModule } from '../../hero/HeroModule';
import { HeroModuleEventType } from '../../hero/HeroModuleEventType';

/** For endless battles: only other heroes, or other places, are worth a new one. */
export class LineupWatch {
  private lineup = '';

  constructor(
    private readonly lineupNow: () => string,
    private readonly onOther: () => void,
  ) {}

  start(): void {
    this.lineup = this.lineupNow();
    HeroModule.Ins.on(HeroModuleEventType.PositionsChanged, this.look, this);
  }

  stop(): void {
    HeroModule.Ins.off(HeroModuleEventType.PositionsChanged, this.look, this);
  }

  look(): void {
    const lineup = this.lineupNow();
    if (lineup === this.lineup) return;
    this.lineup = lineup;
    EffectPool.Ins.clear();
    this.onOther();
  }
}
