import { entityOf } from '../../battle/formation/board/HeroHeadItem';
import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { basicAttrs } from '../../data/AttrId';
import { skillFields } from '../../data/GameConst';
import { HeroTable } from '../../hero/HeroTable';
import { HeroFactsPopup } from '../../hero/handbook/HeroFactsPopup';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { sampleArgs } from '../../ui/view/samples';
import { AbattoirEvent } from './AbattoirEvent';
import { draftLevel } from './AbattoirHeroLevelTable';
import { AbattoirModule } from './AbattoirModule';
import type { SCard } from './AbattoirMsg';
import { AbattoirProxy } from './AbattoirProxy';
import { attrsOf, heroOf } from './draftHeroes';
import { sampleRun } from './sampleRun';

interface Args {
  card?: SCard;
  /** Of a hero who is only offered. */
  code?: number;
}

/** A hero of the draft arena. Of those who are only offered, the server tells how strong they would be. */
@RegisterClass('AbattoirHeroPopup')
export class AbattoirHeroPopup extends HeroFactsPopup<Args> {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  private get code(): number {
    return this.args.card?.code ?? this.args.code ?? 0;
  }

  override refresh(): void {
    const { card } = this.args;
    if (!HeroTable.get(this.code)) return;
    this.showHero(entityOf(heroOf({ code: this.code })));
    this.showCard(card);
    if (!card) AbattoirProxy.Ins.getHero({ heroCode: this.code });
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(AbattoirModule.Ins, AbattoirEvent.HeroArrived, (_, [card]: [card?: SCard]) => {
      if (card?.code === this.code) this.showCard(card);
    });
  }

  private showCard(card?: SCard): void {
    const attrs = card ? attrsOf(card) : {};
    const strength = basicAttrs.map(id => [id, attrs[id] ?? 0] as const);
    this.showStrength(draftLevel(this.code), card?.power ?? 0, strength);
    const row = HeroTable.get(this.code)!;
    const unlocked = (card?.skills ?? []).map(skill => skill.code);
    this.skills.items = skillFields.slice(1).flatMap((field, i) => {
      const code = row[field];
      const unlock = unlocked.includes(code);
      const unlockTips = unlock ? '' : `升至第${row.skillUnlockGrades?.[i + 1] ?? 0}阶可解锁该技能`;
      return code ? [{ code, unlock, unlockTips }] : [];
    });
  }
}

sampleArgs(AbattoirHeroPopup, () => {
  sampleRun();
  return { card: AbattoirModule.Ins.deck!.heroes![0]! };
});
