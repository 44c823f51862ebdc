import { TaskModule } from '../bag/task/TaskModule';
import { TaskModuleEventType } from '../bag/task/TaskModuleEventType';
import { RegisterClass } from '../core/base/RegisterClass';
import { TouchEventType } from '../core/events/TouchEventType';
import { toast } from '../core/open/toast';
import { QualityNameColor } from '../data/Quality';
import { Color } from '../engine/Color';
import { EntityFactory } from '../net/entity/EntityFactory';
import type { Fish } from '../net/records/Fish';
import { ColorBtn } from '../ui/common/button/ColorBtn';
import { LayoutListView } from '../ui/list/LayoutListView';
import { PopupView } from '../ui/view/PopupView';
import { sampleArgs } from '../ui/view/samples';
import { GameLabel } from '../ui/widgets/GameLabel';
import { GameSprite } from '../ui/widgets/GameSprite';
import { SpinePlayer } from '../ui/widgets/SpinePlayer';
import { SpiritKind } from './FishingEnum';
import { FishingModule } from './FishingModule';
import { FishingModuleEventType } from './FishingModuleEventType';
import { SpiritTable } from './fishingTables';
import { fitsBounty } from './fitsBounty';
import type { FishingAttrRow, PrefixNumLabel } from './PrefixNumLabel';
import { SpiritSpineComponent } from './SpiritSpineComponent';
import { sampleFishing, sampleSpirits } from './sampleFishing';
import { spiritAttrRows } from './spiritAttrRows';

/** What was just caught. Whoever closes it without a choice finds the spirit still waiting at the river. */
@RegisterClass('FishingCatchPopup')
export class FishingCatchPopup extends PopupView<{ info: Fish }> {
  private readonly ground = this.c('ground', GameSprite);
  private readonly box = this.c('boxImg', SpinePlayer);
  private readonly model = this.c('model', SpiritSpineComponent);
  private readonly nameLabel = this.c('lb_name', GameLabel);
  private readonly species = this.c('species', GameLabel);
  private readonly said = this.c('catchText', GameLabel);
  private readonly recordSign = this.g('recordSign');
  private readonly markedSign = this.g('markedSign');
  private readonly attrs = this.c('attrs', LayoutListView<PrefixNumLabel>);
  private readonly price = this.g('price');
  private readonly priceIcon = this.c('priceIcon', GameSprite);
  private readonly priceNum = this.c('priceNum', GameLabel);
  private readonly sellBtn = this.c('sellBtn', ColorBtn);
  private readonly putBtn = this.c('putBtn', ColorBtn);

  private get row() {
    return SpiritTable.get(this.args.info.code);
  }

  override onOpen(): void {
    const { quality = 1 } = this.row ?? {};
    this.box.playOnce(`box${quality}_1`, () => this.box.play(`box${quality}_2`, true));
  }

  protected override onShow(): void {
    this.listen(FishingModule.Ins, FishingModuleEventType.InfoChanged, this.onInfoChanged);
    this.listen(TaskModule.Ins, TaskModuleEventType.BountyTasksUpdated, this.refresh);
    this.listen(this.sellBtn, TouchEventType.Click, this.sell);
    this.listen(this.putBtn, TouchEventType.Click, this.put);
  }

  /** After a lost answer the spirit may be gone. */
  private onInfoChanged(): void {
    if (FishingModule.Ins.caughtFish?.uuid !== this.args.info.uuid) this.close();
  }

  override refresh(): void {
    const { info } = this.args;
    const { row } = this;
    const { name = '未知精怪', quality = 1, kind, speciesText = '', catchText = '' } = row ?? {};
    const isSpirit = kind !== SpiritKind.Rubbish;
    this.ground.source = `ui/fishing/catch_${quality}`;
    this.nameLabel.string = name;
    this.nameLabel.node.color = Color.fromHex(QualityNameColor[quality] ?? '#ffffff');
    this.species.string = speciesText;
    this.said.string = catchText;
    this.model.data = info.code;
    this.recordSign.active = info.isNewRecord && isSpirit;
    this.markedSign.active = info.marked;
    this.attrs.items = isSpirit ? attrRows(info) : [{ nameText: '无属性加成' }];
    this.putBtn.node.active = isSpirit;
    this.showPrice();
  }

  private showPrice(): void {
    const [price] = this.row?.price ?? [];
    const isWanted = fitsBounty(this.args.info);
    this.sellBtn.node.active = price !== undefined;
    this.sellBtn.setData({ label: isWanted ? '提交悬赏' : '出 售' });
    this.price.active = price !== undefined && !isWanted;
    if (!price) return;
    const [kind, code, num] = price;
    this.priceIcon.source = EntityFactory.Ins.createByType(kind, code)?.icon ?? '';
    this.priceNum.string = `X${num}`;
  }

  private sell(): void {
    if (fitsBounty(this.args.info)) FishingModule.Ins.submitCaught();
    else FishingModule.Ins.sellCaught(true);
    this.close();
  }

  private put(): void {
    if (FishingModule.Ins.hasRoom) {
      FishingModule.Ins.keepCaught();
      this.close();
    } else toast.show('精魄背包已满');
  }
}

function attrRows(spirit: Fish): FishingAttrRow[] {
  const age = `${(spirit.age / 100).toFixed(2)}年`;
  return [{ nameText: '妖龄:', valueText: age }, ...spiritAttrRows(spirit, '+')];
}

sampleArgs(FishingCatchPopup, () => {
  sampleFishing();
  const info = sampleSpirits()[7]!;
  FishingModule.Ins.updateInfo({ fish: info });
  return { info };
});
