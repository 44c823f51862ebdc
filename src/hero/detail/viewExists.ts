import { ClassUtil } from '../../core/base/ClassUtil';
import { BaseView } from '../../ui/view/BaseView';

/** What leads to a window that the game doesn't have is hidden. */
export const viewExists = (name: string): boolean => ClassUtil.getClassByName(name)?.prototype instanceof BaseView;
