import { RegisterClass } from '../../../core/base/RegisterClass';
import { sampleArgs } from '../../../ui/view/samples';
import { sampleTree } from './sampleTree';
import { TreeView } from './TreeView';

@RegisterClass('ActTreeCareView')
export class ActTreeCareView extends TreeView {}

sampleArgs(ActTreeCareView, () => sampleTree(363));
