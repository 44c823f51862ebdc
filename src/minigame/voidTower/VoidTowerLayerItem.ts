import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { ResPath } from '../../core/res/ResPath';
import { Color } from '../../engine/Color';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { NetSession } from '../../net/session/NetSession';
import { BaseItem } from '../../ui/list/BaseItem';
import { UIMgr } from '../../ui/view/UIMgr';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import type { MiniGameStageRow } from './MiniGameStageTable';
import { VoidTowerLayerState, VoidTowerModule } from './VoidTowerModule';

/** The lights go up the tower with the player. */
const looks = {
  [VoidTowerLayerState.PASS]: { storey: 'storey_cyan', color: '#75ebc8', size: 28 },
  [VoidTowerLayerState.NOW]: { storey: 'storey_gold', color: '#ffcd85', size: 36 },
  [VoidTowerLayerState.UNLOCK]: { storey: 'storey_purple_passed', color: '#ebf192', size: 36 },
  [VoidTowerLayerState.LOCK]: { storey: 'storey_grey_passed', color: '#d4e4ef', size: 36 },
};

/** A layer of the void tower. The next one begins its game when it is tapped, the others say why they don't. */
@RegisterClass('VoidTowerLayerItem')
export class VoidTowerLayerItem extends BaseItem<MiniGameStageRow> {
  @field icon!: GameSprite;
  @field lb_name!: GameLabel;
  @field lock!: Node;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.getComponent(ScaleButton), TouchEventType.Click, this.onClick);
  }

  override onRefresh(): void {
    const state = VoidTowerModule.Ins.stateOf(this.data);
    const { storey, color, size } = looks[state];
    this.icon.source = ResPath.uiPath(`tower/${storey}`);
    this.lb_name.string = state === VoidTowerLayerState.PASS ? '已\n通关' : this.data.name;
    this.lb_name.fontSize = size;
    this.lb_name.node.color = Color.fromHex(color);
    this.lock.active = state === VoidTowerLayerState.LOCK;
  }

  private onClick(): void {
    const { data } = this;
    switch (VoidTowerModule.Ins.stateOf(data)) {
      case VoidTowerLayerState.PASS:
        toast.show('已通关');
        break;
      case VoidTowerLayerState.UNLOCK:
        toast.show('请先通关上一关');
        break;
      case VoidTowerLayerState.LOCK:
        toast.show(`主线通关${data.unlockStage}关可解锁`);
        break;
      case VoidTowerLayerState.NOW:
        // The server may still have to hear that it is passed.
        NetSession.Ins.whenSettled(() => {
          if (this.isLive && VoidTowerModule.Ins.stateOf(data) === VoidTowerLayerState.NOW) play(data.id);
        });
    }
  }
}

/** Other numbers than 1 are games of hosts, which begin them. */
function play(id: number): void {
  const towerId = VoidTowerModule.Ins.readTowerId();
  if (!towerId) toast.show('未找到游戏配置');
  if (towerId === 1) UIMgr.Ins.open('RhythmGameView', ViewLayerType.ExtGame, { id });
}
