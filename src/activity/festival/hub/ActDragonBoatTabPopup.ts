import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { EATYE } from '../../../data/EATYE';
import { activityDotKey } from '../../../data/RedDotKey';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { PopupView } from '../../../ui/view/PopupView';
import { SubViewHost } from '../../../ui/view/SubViewHost';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { TabBar } from '../../../ui/widgets/TabBar';
import { ActRegistry } from '../../ActRegistry';

interface Args {
  /** Activities: the first one is shown first. */
  codeArr: readonly number[];
}

const nameOf = (id: number) => ActRegistry.Ins.getEntryText(id, 'des_title');

/** Activities side by side. */
@RegisterClass('ActDragonBoatTabPopup')
export class ActDragonBoatTabPopup extends PopupView<Args> {
  readonly tabbar = this.c('tabbar', TabBar);
  private readonly host = this.c('host', SubViewHost);
  private readonly title = this.c('title', GameLabel);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onInit(): void {
    this.tabbar.onSelect = () => this.showPage();
  }

  override onOpen(): void {
    this.tabbar.selectedIndex = 0;
  }

  override refresh(): void {
    this.tabbar.setData(this.args.codeArr.map(id => ({ text: nameOf(id), notice: activityDotKey(id) })));
    this.showPage();
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  private showPage(): void {
    const id = this.args.codeArr[Math.max(0, this.tabbar.selectedIndex)]!;
    const view = ActRegistry.Ins.getActConfig(id)?.viewName;
    this.title.string = nameOf(id);
    if (view && !this.host.isOpen(view)) this.host.open(view, { actId: id });
  }
}

sampleArgs(ActDragonBoatTabPopup, () => ({ codeArr: [EATYE.Act1361, EATYE.Act3338] }));
