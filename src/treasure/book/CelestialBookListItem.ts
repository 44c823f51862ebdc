import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import { QualityFrame } from '../../data/Quality';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import { NodeUtil } from '../../ui/widgets/NodeUtil';
import { CelestialBookTable } from './bookTables';
import { CelestialBookModule } from './CelestialBookModule';

export interface BookEntry {
  code: number;
  selected: boolean;
  /** The player's own figure carries it. */
  isShown: boolean;
  onSelect(code: number): void;
}

/** One of all books there are. Those that the player can't have yet are grey. */
@RegisterClass('CelestialBookListItem')
export class CelestialBookListItem extends BaseItem<BookEntry> {
  @field frame!: GameSprite;
  @field picture!: GameSprite;
  @field chosenMark!: Node;
  @field shownMark!: Node;
  @field redDot!: Node;

  override onRefresh(): void {
    const { code, selected, isShown } = this.data;
    const { image = '', quality = 0 } = CelestialBookTable.get(code) ?? {};
    const books = CelestialBookModule.Ins;
    const book = books.getBook(code);
    const canActivate = !book && books.canActivate(code);
    this.frame.source = QualityFrame[quality] ?? '';
    this.picture.source = ResPath.iconPath(image);
    this.chosenMark.active = selected;
    this.shownMark.active = isShown;
    this.redDot.active = book ? books.bookDot(book) : canActivate;
    for (const { node } of [this.frame, this.picture]) NodeUtil.setGrey(node, !book && !canActivate);
    NodeUtil.setMaterialSwitch(this.picture.node, canActivate);
  }

  override onEnable(): void {
    super.onEnable();
    this.listen(this.node, 'touch-end', this.onTap);
  }

  private onTap(): void {
    this.data.onSelect(this.data.code);
  }
}
