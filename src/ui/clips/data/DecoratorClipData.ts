import { ClassUtil } from '../../../core/base/ClassUtil';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { ClipDataNode } from './ClipDataNode';

@RegisterClass('DecoratorClipData')
export class DecoratorClipData extends ClipDataNode {
  Child?: ClipDataNode;

  /** Looks at its child, but not below it. */
  override find(className: string): ClipDataNode | undefined {
    return super.find(className) ?? (ClassUtil.getClassName(this.Child) === className ? this.Child : undefined);
  }

  override collectResources(paths: string[]): void {
    this.Child?.collectResources(paths);
  }
}
