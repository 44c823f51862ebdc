import { RegisterClass } from '../../../core/base/RegisterClass';
import { sampleArgs } from '../../../ui/view/samples';
import { sampleTree } from './sampleTree';
import { TreeView } from './TreeView';

@RegisterClass('ActTreeGrowView')
export class ActTreeGrowView extends TreeView {}

sampleArgs(ActTreeGrowView, () => sampleTree(2363));
