import { RegisterClass } from '../../../core/base/RegisterClass';
import { sampleArgs } from '../../../ui/view/samples';
import { sampleTree } from './sampleTree';
import { TreeView } from './TreeView';

@RegisterClass('ActTreeGrowSkinView')
export class ActTreeGrowSkinView extends TreeView {}

sampleArgs(ActTreeGrowSkinView, () => sampleTree(3363));
