import { RegisterClass } from '../../../../core/base/RegisterClass';
import type { HeroUnitView } from '../HeroUnitView';
import { ExitVisual, FALL_TIME } from './ExitVisual';

/** Seconds in which a body vanishes. */
const FADE_TIME = 0.5;

/** It falls, and then its body vanishes slowly. */
@RegisterClass('NormalExit')
export class NormalExit extends ExitVisual {
  protected override begin(unit: HeroUnitView): void {
    if (this.leaveBody(unit)) return;
    unit.clearBuffs();
    unit.act('die');
    this.after(FALL_TIME, () => {
      unit.fadeOut(FADE_TIME);
      this.after(FADE_TIME, () => this.end());
    });
  }
}

/** It falls, and is gone. */
@RegisterClass('CrystalExit')
export class CrystalExit extends ExitVisual {
  protected readonly fallTime: number = FALL_TIME;

  protected override begin(unit: HeroUnitView): void {
    unit.clearBuffs();
    unit.act('die');
    unit.bar?.fadeOut();
    this.after(this.fallTime, () => {
      unit.node.opacity = 0;
      this.end();
    });
  }
}

/** The same, more slowly. */
@RegisterClass('FadeExit')
export class FadeExit extends CrystalExit {
  protected override readonly fallTime = 1;
}

/** It falls, and nobody waits for that. */
@RegisterClass('VanishExit')
export class VanishExit extends ExitVisual {
  protected override begin(unit: HeroUnitView): void {
    unit.clearBuffs();
    unit.act('die');
    unit.bar?.hide();
    this.end();
  }
}
