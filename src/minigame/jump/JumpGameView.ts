import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { UIMgr } from '../../ui/view/UIMgr';
import { View } from '../../ui/view/View';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { goToLogin } from '../panel/goToLogin';
import type { JumpLevel, JumpLevelItem } from './JumpLevelItem';
import { JumpPlayView } from './JumpPlayView';
import { jumpTargets, openLevel } from './jumpLevels';

/** The levels of the jumping game, in place of the login scene. Whoever has come to the last one may go on to the login. */
@RegisterClass('JumpGameView')
export class JumpGameView extends View {
  private readonly levelText = this.c('levelText', GameLabel);
  readonly backBtn = this.c('backBtn', ColorBtn);
  readonly list = this.c('list', ScrollListView<JumpLevelItem>);

  override refresh(): void {
    const level = openLevel();
    this.levelText.string = `当前关卡：第${level}关`;
    this.backBtn.node.active = level >= jumpTargets.length;
    this.list.updateItems(jumpTargets.map((target, i) => ({ index: i + 1, level, target, onClick: this.play })));
  }

  protected override onShow(): void {
    this.listen(this.backBtn, TouchEventType.Click, () => goToLogin(this.name));
  }

  private readonly play = (row: JumpLevel): void => {
    if (row.index <= row.level) UIMgr.Ins.open(JumpPlayView, ViewLayerType.Window, row);
  };
}
