import { RiskModule } from '../../../adventure/RiskModule';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { BattleType } from '../../../data/BattleType';
import type { NodeTouchEvent } from '../../../engine/input/NodeTouchEvent';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import { BattleCmdQueue } from '../../BattleCmdQueue';
import { BattleCmdKind } from '../../BattleCommand';
import type { BattleSceneInfo } from '../../BattleSceneInfo';
import { BattleSceneComponent } from '../scene/BattleSceneComponent';

/** In the adventure the player strikes by tapping the enemies. Its node is a button as large as the stage. */
@RegisterClass('StageTouchInput')
export class StageTouchInput extends BattleSceneComponent {
  private battleType?: BattleType;

  override onEnter(): void {
    this.getComponent(ScaleButton)?.on(TouchEventType.Click, this.onTap, this);
  }

  override onExit(): void {
    this.getComponent(ScaleButton)?.off(TouchEventType.Click, this.onTap, this);
  }

  override onSceneInfo({ battleType }: BattleSceneInfo): void {
    this.battleType = battleType;
  }

  private onTap(_button: ScaleButton, [touch]: [NodeTouchEvent]): void {
    if (this.battleType !== BattleType.Risk) return;
    const { parent, position } = this.node;
    const pos = parent!.toLocal(touch.location).sub(position); // the button itself shrinks under the finger
    BattleCmdQueue.Ins.push(this.battleType, { type: BattleCmdKind.Move, args: { pos } });
    RiskModule.Ins.onBattleTap();
  }
}
