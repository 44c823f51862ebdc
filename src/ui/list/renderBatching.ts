import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';

// These stand on lists and button groups whose children are alike. They say that the same part of all children may be
// drawn together, all backgrounds before all icons, which saves draw calls. The display draws in the usual order so far.

/** By the parts' names: first those in `orders`, then the others as they are met. Lists fill `orders` from their cells. */
@RegisterClass('RenderOrderComponent')
export class RenderOrderComponent extends BaseComponent {
  @field orders: string[] = [];
}

/** By the parts' names, in the order in which they are met. */
@RegisterClass('NameBatchRenderComponent')
export class NameBatchRenderComponent extends BaseComponent {}

/** By the parts' places: the children are built alike. */
@RegisterClass('BatchRenderComponent')
export class BatchRenderComponent extends BaseComponent {}

/** The same, but what carries a `BatchLeaf` stays together with everything below it. */
@RegisterClass('LeafBatchRenderComponent')
export class LeafBatchRenderComponent extends BatchRenderComponent {}

@RegisterClass('BatchLeaf')
export class BatchLeaf extends BaseComponent {}
