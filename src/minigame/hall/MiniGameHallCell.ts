import { RegisterClass } from '../../core/base/RegisterClass';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { ResPath } from '../../core/res/ResPath';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import { NodeUtil } from '../../ui/widgets/NodeUtil';
import type { MiniGameHallRow } from './MiniGameHallTable';

/** A game in the hall: grey while it isn't open. */
@RegisterClass('MiniGameHallCell')
export class MiniGameHallCell extends BaseItem<MiniGameHallRow> {
  @field picture!: GameSprite;
  @field title!: Label;

  override onRefresh(): void {
    const { title, picture, moduleId } = this.data;
    this.picture.source = ResPath.uiPath(`minigame/${picture}`);
    this.title.string = title;
    NodeUtil.setGrey(this.node, !FunctionOpenMgr.Ins.checkOpen(moduleId, false).allow);
  }
}
