import { RegisterClass } from '../../../core/base/RegisterClass';
import { ResPath } from '../../../core/res/ResPath';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { GameLabel } from '../../../ui/widgets/GameLabel';
import type { GameSprite } from '../../../ui/widgets/GameSprite';

interface CarnivalDay {
  text: string;
  picture: string;
  isDue: boolean;
  choose(): void;
}

@RegisterClass('ActCarnivalDayTab')
export class ActCarnivalDayTab extends BaseItem<CarnivalDay> {
  @field itemBg!: GameSprite;
  @field dayTxt!: GameLabel;
  @field redImg!: Node;

  override onRefresh(): void {
    const { text, picture, isDue } = this.data;
    this.itemBg.source = ResPath.commonPath(picture);
    this.dayTxt.string = text;
    this.redImg.active = isDue;
  }

  override onTouch(): void {
    this.data.choose();
  }
}
