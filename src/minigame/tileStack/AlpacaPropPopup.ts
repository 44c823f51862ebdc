import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import { MiniGameKind } from '../../data/MiniGameKind';
import { AdPlacement } from '../../platform/AdPlacement';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { type Help, HelpAdPopup } from '../hall/HelpAdPopup';
import { MiniGameModule } from '../hall/MiniGameModule';
import { AlpacaPropType, alpacaProps } from './alpacaProps';

interface PropOffer extends Help {
  type: AlpacaPropType;
}

/** Offers a prop: the first one of a day is free. */
@RegisterClass('AlpacaPropPopup')
export class AlpacaPropPopup extends HelpAdPopup<PropOffer> {
  protected readonly kind = MiniGameKind.Alpaca;
  protected readonly placement = AdPlacement.TileStackProp;
  private readonly propName = this.c('propName', GameLabel);
  private readonly icon = this.c('icon', GameSprite);
  private readonly desc = this.c('desc', GameLabel);

  override refresh(): void {
    super.refresh();
    const { name, icon, desc } = alpacaProps[this.args.type];
    this.propName.string = name;
    this.icon.source = ResPath.uiPath(icon);
    this.desc.string = desc;
    this.freeBtn.node.active = MiniGameModule.Ins.isHelpFree(this.kind);
    this.adBtn.node.active = !this.freeBtn.node.active;
  }
}

sampleArgs(AlpacaPropPopup, () => ({ type: AlpacaPropType.GetOut, onHelp() {} }));
