import { ClassUtil } from '../../../core/base/ClassUtil';
import { RegisterClass } from '../../../core/base/RegisterClass';

/**
 * Says what one clip does. Skills, battle rounds and stories are trees of these; their files name the classes.
 * Many clips may play the same data, so nothing here changes while they do.
 */
@RegisterClass('ClipDataNode')
export class ClipDataNode {
  Id = 0;

  /** The first of the class in the tree that begins here. */
  find(className: string): ClipDataNode | undefined {
    return ClassUtil.getClassName(this) === className ? this : undefined;
  }

  /** Adds the paths of what the tree shows, for loading ahead. A path may come twice. */
  collectResources(_paths: string[]): void {}
}
