import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import type { Node } from '../../engine/Node';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { HeadFrameTable } from './HeadFrameTable';

const PLAIN_FRAME = 'head_frame';

/** The frame around a player's picture: its child "picture", or "spine" for those that move. */
@RegisterClass('AvatarFrameComponent')
export class AvatarFrameComponent extends BaseComponent {
  private _code = 0;

  /** In `HeadFrameTable`; 0 is the plain frame. One that the table lacks changes nothing. */
  get code(): number {
    return this._code;
  }

  set code(code: number) {
    this._code = code;
    const row = HeadFrameTable.get(code);
    if (row?.spineName) this.showSpine(row.spineName, row.animName);
    else if (row || !code) this.showPicture(row?.framePic ?? PLAIN_FRAME);
  }

  private showSpine(name: string, animation: string): void {
    const spine = this.show('spine').getComponent(SpinePlayer)!;
    spine.source = ResPath.effectPath(name);
    spine.play(animation, true);
  }

  private showPicture(name: string): void {
    this.show('picture').getComponent(GameSprite)!.source = ResPath.iconPath(name);
  }

  /** The other one is hidden. */
  private show(part: 'picture' | 'spine'): Node {
    for (const child of this.node.children) child.active = child.name === part;
    return this.node.getChild(part)!;
  }
}
