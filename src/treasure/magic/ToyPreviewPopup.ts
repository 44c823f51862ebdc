import { RegisterClass } from '../../core/base/RegisterClass';
import { listOf } from '../../core/base/readJson';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { EntityType } from '../../data/EntityType';
import { QualityName } from '../../data/Quality';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import type { GearAttrItem } from '../GearAttrItem';
import { GearHead } from '../GearHead';
import { gearAttrRows } from '../gearAttrRows';
import * as rules from './magicRules';

interface Args {
  magicCode: number;
  /** As it is when somebody gets it, in place of fully grown. */
  showInitValue?: boolean;
}

const POSITIONS = [1, 2, 3, 4];

/** What there is to know of a divine weapon that nobody has to own. */
@RegisterClass('ToyPreviewPopup')
export class ToyPreviewPopup extends PopupView<Args> {
  private readonly head = this.c('about', GearHead);
  private readonly base = this.c('base', LayoutListView<GearAttrItem>);
  private readonly randomText = this.c('randomText', GameLabel);
  private readonly stars = this.c('stars', LayoutListView<GearAttrItem>);
  private readonly freeBtn = this.c('freeBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.freeBtn, TouchEventType.Click, () => {
      UIMgr.Ins.open('MagicAttrPreviewView', ViewLayerType.Window, { magicCode: this.args.magicCode });
    });
  }

  override refresh(): void {
    const { magicCode: code, showInitValue = false } = this.args;
    const weapon = EntityFactory.Ins.createByType(EntityType.Magic, code)!;
    this.head.thing = weapon;
    const level = showInitValue ? 1 : rules.maxLevel(code);
    this.base.items = gearAttrRows(listOf(rules.levelRow(code, level)?.attrs));
    const [fewest, most] = rules.traitCountRange(code);
    const count = most > fewest ? `${fewest}~${most}` : fewest;
    this.randomText.string = `${QualityName[weapon.quality]?.name ?? ''}神兵拥有${count}条随机属性`;
    const top = rules.maxEntryLevel();
    const stars = POSITIONS.flatMap(position => listOf(rules.entryAttrs(position, top)).slice(0, 1));
    this.stars.items = gearAttrRows(EntityConfigUtil.mergeAttrs(stars));
    this.stars.node.parent!.active = !showInitValue && weapon.quality >= rules.STAR_MIN_QUALITY;
  }
}

sampleArgs(ToyPreviewPopup, () => ({ magicCode: 110000201 }));
