import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { CatchSizeName } from '../../data/GameConst';
import { Quality, QualityColor, QualityName } from '../../data/Quality';
import { Toggle } from '../../engine/components/Toggle';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { type AutoOptions, autoOptions, FishingAutoOption, saveAutoOptions } from '../autoRule';
import { SpiritKind } from '../FishingEnum';
import { FishingModule } from '../FishingModule';
import { sampleFishing } from '../sampleFishing';
import { type Choice, FoldedChoice } from './FoldedChoice';

const { MinQuality, Kind, KeepNewRecord, KeepMarked, SubmitBounty, AutoPut } = FishingAutoOption;

const qualities: readonly Choice[] = [Quality.Green, Quality.Blue, Quality.Purple, Quality.Orange].map(value => {
  return { value, text: `${QualityName[value]!.name}及以上`, colour: QualityColor[value] };
});
const kinds: readonly Choice[] = [SpiritKind.Small, SpiritKind.Middle, SpiritKind.Big, SpiritKind.Wander].map(
  value => ({ value, text: CatchSizeName[value]! }),
);

/** Rules with a box to tick. Two of them also have something to choose. */
const rules = [MinQuality, Kind, KeepNewRecord, KeepMarked, SubmitBounty, AutoPut];

/** 忘川引魂托管: the player says what becomes of each catch, and lets the fishing go on by itself. */
@RegisterClass('FishingAutoFilterPopup')
export class FishingAutoFilterPopup extends PopupView {
  private readonly toggles = rules.map(rule => this.c(`rule${rule}`, Toggle));
  private readonly startBtn = this.c('startBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly quality = new FoldedChoice();
  private readonly kind = new FoldedChoice();

  protected override onInit(): void {
    this.quality.init(this.g('quality'));
    this.kind.init(this.g('kind'));
    this.quality.onTouched = this.kind.onTouched = () => {
      this.quality.fold();
      this.kind.fold();
    };
  }

  override onOpen(): void {
    const options = autoOptions();
    for (const [i, rule] of rules.entries()) this.toggles[i]!.isChecked = Boolean(options[rule]);
    this.quality.begin(qualities, options[MinQuality]);
    this.kind.begin(kinds, options[Kind]);
  }

  protected override onShow(): void {
    this.quality.showRoot();
    this.kind.showRoot();
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.startBtn, TouchEventType.Click, this.start);
  }

  /** However it closes. */
  protected override onHide(): void {
    this.save();
    this.quality.hide();
    this.kind.hide();
  }

  private save(): void {
    const chosen = { [MinQuality]: this.quality.value, [Kind]: this.kind.value } as AutoOptions;
    const values = rules.map((rule, i) => [rule, this.toggles[i]!.isChecked ? (chosen[rule] ?? 1) : 0]);
    saveAutoOptions(Object.fromEntries(values));
  }

  /** A catch that is under way already ends by these rules, too. */
  private start(): void {
    const fishing = FishingModule.Ins;
    this.save();
    fishing.autoFishing = true;
    if (!fishing.isFishing) {
      if (fishing.caughtFish) fishing.openCatchPopup();
      else fishing.cast();
    }
    this.close();
  }
}

sampleArgs(FishingAutoFilterPopup, () => void sampleFishing());
