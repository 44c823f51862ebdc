import { RegisterClass } from '../../../core/base/RegisterClass';
import { NumFormat } from '../../../core/text/NumFormat';
import { RedDotKey } from '../../../data/RedDotKey';
import { HeadIconComponent } from '../../../player/head/HeadIconComponent';
import { RoleModule } from '../../../player/RoleModule';
import { RoleModuleEventType } from '../../../player/RoleModuleEventType';
import { RedDotMgr } from '../../../ui/common/reddot/RedDotMgr';
import { NodePanel } from '../../../ui/view/NodePanel';
import { GameLabel } from '../../../ui/widgets/GameLabel';

/** The player, in the corner: a tap on the head opens their card. */
@RegisterClass('HomeHead')
export class HomeHead extends NodePanel {
  private readonly head = this.c('head', HeadIconComponent);
  private readonly power = this.c('lb_power', GameLabel);

  protected override onShow(): void {
    const { RoleInfoChanged, FrameChanged, LevelUp } = RoleModuleEventType;
    for (const type of [RoleInfoChanged, FrameChanged, LevelUp]) this.listen(RoleModule.Ins, type, this.draw);
    this.draw();
    RedDotMgr.Ins.attachDot(RedDotKey.RoleHead, this.head.node, { x: 30, y: 30, scale: 0.6 });
    this.untilHidden(() => RedDotMgr.Ins.detachDot(RedDotKey.RoleHead));
  }

  private draw(): void {
    const { info } = RoleModule.Ins;
    this.head.data = { base: info };
    this.power.string = NumFormat.formatNum(info?.power);
  }
}
