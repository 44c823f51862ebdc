/*
 * Offers a hero its next star, or the awakening that is due first. The panel holds only the uuid
 * and looks the hero up whenever it needs it. On each change of the heroes or the bag, `refresh`
 * picks one of two parts, hides the other, and lets the chosen one fill itself. The parts get
 * their nodes once, in `onInit`, before any refresh can use them.
 */
import { BagModule } from '../../bag/BagModule';
import { BagModuleEventType } from '../../bag/BagModuleEventType';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ResPath } from '../../core/res/ResPath';
import type { Hero } from '../../net/records/Hero';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { View } from '../../ui/view/View';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { RollNumberLabel } from '../../ui/widgets/RollNumberLabel';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { HeroModule } from '../HeroModule';
import { HeroModuleEventType } from '../HeroModuleEventType';
import { sampleHeroes } from '../sampleHeroes';
import { AwakeSkillPreviewView } from '../skill/AwakeSkillPreviewView';
import { AwakenPart } from './AwakenPart';
import { dueAwakening, nextAwakening } from './heroRules';
import { StarPart } from './StarPart';

/** From this star on the player can look at what the next awakening will bring. */
const PREVIEW_STARS = 26;
/** Of the steps of the awakening; the last one has that of the third. */
const signs = ['light_blue', 'light_purple', 'light_gold', 'light_gold'] as const;

/** 升星: a hero gets its next star, or first the awakening that it has the stars for. */
@RegisterClass('HeroStarUpPanel')
export class HeroStarUpPanel extends View<{ myHeroUuid: string }> {
  override fitToSafeArea = false;
  override blockInput = false;
  private readonly starPart = new StarPart();
  private readonly awakenPart = new AwakenPart();
  private readonly previewBtn = this.c('previewBtn', ScaleButton);
  private readonly previewIcon = this.c('previewIcon', GameSprite);

  protected override onInit(): void {
    this.starPart.init(this.g('starPart'));
    this.awakenPart.init(this.g('awakenPart'));
  }

  override onOpen(): void {
    for (const label of this.g('starPart').getComponentsInChildren(RollNumberLabel)) label.clear(); // of another hero
  }

  override refresh(): void {
    const { hero, previewBtn, starPart, awakenPart } = this;
    if (!hero) return; // it is gone, and the window with it
    // A due awakening goes before the next star, so the star part stays away until it is done.
    const [shown, hidden] = dueAwakening(hero) ? [awakenPart, starPart] : [starPart, awakenPart];
    hidden.hide();
    // Filled before it is shown, so that it doesn't appear with the content of the last hero.
    shown.refresh(hero);
    shown.showRoot();
    previewBtn.node.active = hero.starLevel >= PREVIEW_STARS && nextAwakening(hero) !== undefined;
    // `awakeLevel` counts the steps already taken, so it is also the index of the next one: a hero
    // at 1 gets `signs[1]`, the sign of the second step. Past the end it falls back to the first
    // sign.
    this.previewIcon.source = ResPath.uiPath(`icon/${signs[hero.awakeLevel] ?? signs[0]}`);
  }

  protected override onShow(): void {
    this.listen(this.previewBtn, TouchEventType.Click, () => {
      // The hero may have gone since the last refresh, so the click checks again.
      if (this.hero) UIMgr.Ins.open(AwakeSkillPreviewView, ViewLayerType.Window, this.hero);
    });
    this.listen(HeroModule.Ins, HeroModuleEventType.HeroesChanged, () => this.refresh());
    // Owned material counts for both parts, so a change of the bag refreshes whichever is due.
    this.listen(BagModule.Ins, BagModuleEventType.Update, () => this.refresh());
  }

  protected override onHide(): void {
    // Both, as it isn't recorded which of them was shown last.
    for (const part of [this.starPart, this.awakenPart]) part.hide();
  }

  /**
   * Not kept in a field: a new star may bring a new record, and a stored one would go stale.
   * Undefined once the player no longer has the hero.
   */
  private get hero(): Hero | undefined {
    return HeroModule.Ins.getHero(this.args.myHeroUuid);
  }
}

sampleArgs(HeroStarUpPanel, () => {
  // Has to run first: the panel gets just a uuid, and finds the hero only if `HeroModule` has it.
  sampleHeroes();
  return { myHeroUuid: '304' };
});
