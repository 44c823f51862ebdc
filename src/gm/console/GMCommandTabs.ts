import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import type { Toggle } from '../../engine/components/Toggle';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { collected } from './collection';
import { GMCommandPage } from './GMCommandPage';

/** Shows one page of the console at a time. The first one has what was collected on the others. */
@RegisterClass('GMCommandTabs')
export class GMCommandTabs extends BaseComponent {
  /** Its children are the tabs. */
  @field tabBar!: Node;
  /** Its children are the pages, in the order of the tabs. */
  @field pages!: Node;
  private current = -1;

  override start(): void {
    super.start();
    this.select(0);
  }

  /** Of every tab, by the prefab. */
  onToggle({ node }: Toggle): void {
    this.select(this.tabBar.children.indexOf(node));
  }

  private select(index: number): void {
    if (index === this.current) return;
    this.current = index;
    for (const [i, page] of this.pages.children.entries()) page.active = i === index;
    if (index === 0) this.pages.children[0]?.getComponent(GMCommandPage)?.change(collected());
  }
}
