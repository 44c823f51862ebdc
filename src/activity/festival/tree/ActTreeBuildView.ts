import { RegisterClass } from '../../../core/base/RegisterClass';
import { sampleArgs } from '../../../ui/view/samples';
import { sampleTree } from './sampleTree';
import { TreeView } from './TreeView';

@RegisterClass('ActTreeBuildView')
export class ActTreeBuildView extends TreeView {}

sampleArgs(ActTreeBuildView, () => sampleTree(1363));
