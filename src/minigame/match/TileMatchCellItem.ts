import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import type { TileMatchModule } from './TileMatchModule';
import type { TileMatchPiece } from './TileMatchPiece';

/** A square of the board, which takes the touches for the piece in front of it. */
@RegisterClass('TileMatchCellItem')
export class TileMatchCellItem extends BaseComponent {
  @field column = 0;
  @field row = 0;
  game!: TileMatchModule;
  /** What a tap would take away. */
  private links: readonly TileMatchPiece[] = [];

  override onEnable(): void {
    super.onEnable();
    this.listen(this.node, 'touch-start', this.press);
    this.listen(this.node, 'touch-cancel', this.letGo);
    this.listen(this.node, 'touch-end', () => {
      this.letGo();
      this.game.tapCell(this.column, this.row);
    });
  }

  private press(): void {
    if (!this.game.isUnlocked()) return;
    this.links = this.game.getGroupAt(this.column, this.row);
    for (const piece of this.links) piece.press(true);
  }

  /** Another finger may have sent some of them off meanwhile. */
  private letGo(): void {
    for (const piece of this.links) if (piece.isResting) piece.press(false);
    this.links = [];
  }
}
