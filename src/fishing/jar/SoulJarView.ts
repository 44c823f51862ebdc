import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { PickUtil } from '../../core/math/PickUtil';
import { RedDotKey } from '../../data/RedDotKey';
import { instantiate } from '../../engine/instantiate';
import type { Fish } from '../../net/records/Fish';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { dotWhileShown } from '../../ui/common/reddot/dotWhileShown';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { View } from '../../ui/view/View';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { FishingModule } from '../FishingModule';
import { FishingModuleEventType } from '../FishingModuleEventType';
import { sampleFishing } from '../sampleFishing';
import { SoulJarSwimmer } from './SoulJarSwimmer';

/** However many spirits there are. */
const MOST = 10;

/** 封魂罐: the spirits of the bag swim about, each figure now as one of them, now as another. */
@RegisterClass('SoulJarView')
export class SoulJarView extends View {
  override isFullScreen = true;
  private readonly water = this.g('nodeBox');
  private readonly figure = this.g('swimmer');
  private readonly levelLabel = this.c('jarLevel', GameLabel);
  private readonly bagBtn = this.c('bagBtn', ColorBtn);
  private readonly upBtn = this.c('upBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly emptyTip = this.g('emptyTip');
  private swimmers: SoulJarSwimmer[] = [];

  protected override onShow(): void {
    this.listen(FishingModule.Ins, FishingModuleEventType.SpiritsChanged, this.fill);
    this.listen(FishingModule.Ins, FishingModuleEventType.InfoChanged, this.showLevel);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.bagBtn, TouchEventType.Click, () => UIMgr.Ins.open('EssenceBagPopup', ViewLayerType.Window));
    this.listen(this.upBtn, TouchEventType.Click, () => UIMgr.Ins.open('SoulJarUpgradePopup', ViewLayerType.Window));
    dotWhileShown(this, RedDotKey.FishJar, this.upBtn.node);
    dotWhileShown(this, RedDotKey.FishBagNew, this.bagBtn.node);
    this.fill();
    this.untilHidden(() => {
      for (const swimmer of this.swimmers.splice(0)) swimmer.leave();
    });
  }

  override refresh(): void {
    this.showLevel();
  }

  private showLevel(): void {
    this.levelLabel.string = `Lv.${FishingModule.Ins.info?.level ?? 1}`;
  }

  private fill(): void {
    const groups = dealt(FishingModule.Ins.spirits);
    this.emptyTip.active = !groups.length;
    for (const swimmer of this.swimmers.splice(groups.length)) swimmer.leave();
    for (const [i, group] of groups.entries()) {
      this.swimmers[i] ??= new SoulJarSwimmer(instantiate(this.figure), this.water);
      this.swimmers[i].begin(group);
    }
  }
}

/** At random, into as many groups as there are figures. */
function dealt(spirits: readonly Fish[]): Fish[][] {
  const groups: Fish[][] = Array.from({ length: Math.min(MOST, spirits.length) }, () => []);
  const left = [...spirits];
  for (let i = 0; left.length; i++) {
    const spirit = PickUtil.random(left)!;
    left.splice(left.indexOf(spirit), 1);
    groups[i % MOST]!.push(spirit);
  }
  return groups;
}

sampleArgs(SoulJarView, () => void sampleFishing());
