import { RegisterClass } from '../../../core/base/RegisterClass';
import { sampleArgs } from '../../../ui/view/samples';
import { sampleTree } from './sampleTree';
import { TreeView } from './TreeView';

@RegisterClass('ActTreeBuildSkinView')
export class ActTreeBuildSkinView extends TreeView {}

sampleArgs(ActTreeBuildSkinView, () => sampleTree(5363));
