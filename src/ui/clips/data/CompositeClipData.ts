import { RegisterClass } from '../../../core/base/RegisterClass';
import { List } from '../../../core/collections/List';
import { ClipDataNode } from './ClipDataNode';

@RegisterClass('CompositeClipData')
export class CompositeClipData extends ClipDataNode {
  /** One is absent, or the whole list, where a packed file names a class that the game doesn't have. */
  Childs: List<ClipDataNode | undefined> | undefined = new List();

  override find(className: string): ClipDataNode | undefined {
    let found = super.find(className);
    for (const child of this.Childs ?? []) found ??= child?.find(className);
    return found;
  }

  override collectResources(paths: string[]): void {
    for (const child of this.Childs ?? []) child?.collectResources(paths);
  }
}
