import { Node } from '../../engine/Node';

/** Where a piece of a board game stands. */
export class BoardCellVo {
  x = 0;
  y = 0;
  zIndex = -1;
}

/** A piece of a board game: its own node carries the one that is seen. */
export class BoardCellHolder<Vo extends BoardCellVo = BoardCellVo> {
  protected _vo?: Vo;
  protected _root?: Node;
  protected _entity?: Node;

  get vo(): Vo | undefined {
    return this._vo;
  }

  get root(): Node | undefined {
    return this._root;
  }

  get entity(): Node | undefined {
    return this._entity;
  }

  init(vo: Vo, entity: Node, parent: Node): void {
    this._vo = vo;
    this._entity = entity;
    if (!this._root) parent.addChild((this._root = new Node('cell')));
    this._root.addChild(entity);
    this._root.setPosition(vo.x, vo.y);
    this._root.zIndex = vo.zIndex;
  }

  show(): void {}
  hide(): void {}

  /** With everything on it. */
  destroy(): void {
    this._root?.destroy();
    this._vo = this._root = this._entity = undefined;
  }
}
