import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import { QualityNameColor } from '../../data/Quality';
import { Color } from '../../engine/Color';
import { HeroSuccessPopup } from '../../hero/obtain/HeroSuccessPopup';
import type { ToyRecord } from '../../net/records/ToyRecord';
import type { HeroAttrItemComponent } from '../../ui/common/attr/HeroAttrItemComponent';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { sampleArgs } from '../../ui/view/samples';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { attrLine } from '../randomAttr';
import { sampleToys } from '../sampleToys';
import { attrSlotCount } from '../toyRules';
import { ToyTable } from '../toyTables';
import { toySlots } from './toySlots';

/** Presents a treasure with the random attributes that it has got from another one. */
@RegisterClass('ToyExchangeResultPopup')
export class ToyExchangeResultPopup extends HeroSuccessPopup<{ toyInfo: ToyRecord }> {
  private readonly picture = this.c('picture', GameSprite);
  private readonly attrs = this.c('attrs', LayoutListView<HeroAttrItemComponent>);

  override onOpen(args: { toyInfo: ToyRecord }): void {
    super.onOpen(args);
    this.g('rows').active = false; // those are for heroes
    const { code, randomAttrs } = args.toyInfo;
    const { name = '', quality = 0, showIcon = '', stars = 0 } = ToyTable.get(code) ?? {};
    this.picture.source = ResPath.iconPath(showIcon);
    this.heroName.string = name;
    this.heroName.node.color = Color.fromHex(QualityNameColor[quality] ?? '#ffffff');
    this.stars.setData(stars);
    this.attrs.items = toySlots.slice(0, attrSlotCount(code)).map(slot => attrLine(randomAttrs?.getByKey(slot)));
  }
}

sampleArgs(ToyExchangeResultPopup, () => ({ toyInfo: sampleToys() }));
