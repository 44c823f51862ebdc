import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { ResPath } from '../../../core/res/ResPath';
import { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import { instantiate } from '../../../engine/instantiate';
import type { Node } from '../../../engine/Node';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import type { BuffViewInfo } from '../../BuffViewInfo';

/** More icons than these get smaller, so that they don't reach over those of the unit beside it. */
const FULL_SIZED = 6;

/** The buffs of a unit, one icon for each kind. Several of one kind show how many they are. */
@RegisterClass('BuffIconList')
export class BuffIconList extends BaseComponent {
  /** Each icon is a copy of it: a picture, with the number on a label below it. */
  @field template?: Node;
  /** In the order in which the kinds came. */
  private readonly cells: Node[] = [];
  private shown = '';

  refresh(buffs: readonly BuffViewInfo[]): void {
    const kinds = new Map<number, [icon: string, count: number]>();
    for (const { config } of buffs)
      if (config?.icon) kinds.set(config.kind, [config.icon, (kinds.get(config.kind)?.[1] ?? 0) + 1]);
    const icons = [...kinds.values()];
    const wanted = icons.join();
    if (wanted === this.shown) return;
    this.shown = wanted;
    icons.forEach(([icon, count], i) => {
      const cell = this.cellAt(i);
      if (cell) draw(cell, icon, count);
    });
    for (const cell of this.cells.slice(icons.length)) cell.active = false;
    this.node.setScale(Math.min(1, FULL_SIZED / icons.length));
  }

  clear(): void {
    this.refresh([]);
  }

  private cellAt(index: number): Node | undefined {
    const known = this.cells[index];
    const cell = known ?? (this.template && instantiate(this.template));
    if (!known && cell) {
      this.cells.push(cell);
      this.node.addChild(cell);
    }
    return cell;
  }
}

function draw(cell: Node, icon: string, count: number): void {
  cell.active = true;
  const [picture] = cell.getComponentsInChildren(GameSprite);
  const [number] = cell.getComponentsInChildren(Label);
  if (picture) picture.source = ResPath.battlePath(icon);
  if (number) number.string = count > 1 ? String(count) : '';
}
