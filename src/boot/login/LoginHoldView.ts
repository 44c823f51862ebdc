import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewGroupPriority } from '../../data/ViewGroupPriority';
import type { Node } from '../../engine/Node';
import { UIMgr } from '../../ui/view/UIMgr';
import { View } from '../../ui/view/View';
import { ViewGroupType } from '../../ui/view/ViewGroupType';

/** Nothing to be seen. While it is open, pop-ups that open by themselves wait. */
@RegisterClass('LoginHoldView')
export class LoginHoldView extends View {
  override blockInput = false;
  override closeSound = false;

  constructor() {
    super();
    UIMgr.Ins.pin(LoginHoldView);
  }

  override init(node: Node): void {
    super.init(node);
    UIMgr.Ins.registerGroup(ViewGroupType.Group1, [LoginHoldView], ViewGroupPriority.LoginHoldView);
  }

  protected override onDestroy(): void {
    UIMgr.Ins.unregisterGroup(ViewGroupType.Group1, [LoginHoldView]);
  }
}
