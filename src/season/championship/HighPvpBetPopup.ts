import { RegisterClass } from '../../core/base/RegisterClass';
import { ConfigUtil } from '../../core/config/ConfigUtil';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { EntityType } from '../../data/EntityType';
import { Color } from '../../engine/Color';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { NumStepper, NumStepperEvent } from '../../ui/common/stepper/NumStepper';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { HighPVPModule } from './HighPVPModule';

interface BetArgs {
  /** Of the match. */
  uuid: string;
  /** On whom the player bets. */
  playerId: number;
  name: string;
  /** The chips that the player can put on this match. */
  max: number;
  /** Those that lie there already. */
  curNum: number;
}

const CHIP = 30000300;

/** How many chips the player puts on somebody: all that shall lie there, not what comes on top. */
@RegisterClass('HighPvpBetPopup')
export class HighPvpBetPopup extends PopupView<BetArgs> {
  private readonly question = this.c('question', GameLabel);
  private readonly chipIcon = this.c('chipIcon', ItemIcon);
  private readonly stepper = this.c('stepper', NumStepper);
  private readonly most = this.c('most', GameLabel);
  private readonly btn_buy = this.c('btn_buy', ColorCostBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onInit(): void {
    this.btn_buy.shortColor = Color.fromHex('#ffffff'); // the chips of the championship are not in the bag
    this.stepper.min = 0;
  }

  override onOpen({ curNum }: BetArgs): void {
    this.stepper.begin(curNum);
  }

  protected override onShow(): void {
    this.listen(this.stepper, NumStepperEvent.Change, this.showStake);
    this.listen(this.btn_buy, TouchEventType.Click, this.bet);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  private get limit(): number {
    return Math.min(this.args.max, ConfigUtil.getConfig<number>('highPvpBetMax') ?? this.args.max);
  }

  override refresh(): void {
    this.question.string = `押注“${this.args.name}”获胜`;
    this.most.string = `本场最多可押${this.limit}枚筹码`;
    this.stepper.limitTo(this.limit);
    this.showStake();
  }

  private showStake(): void {
    const stake = { kind: EntityType.Item, code: CHIP, num: this.stepper.num };
    this.chipIcon.loader = EntityFactory.Ins.create(stake);
    this.btn_buy.cost = stake;
  }

  private bet(): void {
    const { uuid, playerId } = this.args;
    const chip = this.stepper.num;
    if (chip <= 0 || chip > this.limit) {
      toast.show('筹码不足');
      return;
    }
    HighPVPModule.Ins.bets.placeBet({ uuid, roleId: playerId, chip });
    this.close();
  }
}

sampleArgs(HighPvpBetPopup, () => ({ uuid: '1', playerId: 1, name: '一个名字特别特别长的玩家', max: 80, curNum: 30 }));
