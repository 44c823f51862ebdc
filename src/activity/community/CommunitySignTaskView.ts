import { TaskCondition } from '../../bag/task/TaskEnum';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { sampleArgs } from '../../ui/view/samples';
import { TabBar } from '../../ui/widgets/TabBar';
import type { ActArgs } from '../view/ActWindow';
import type { CommunityTaskItem } from './CommunityTaskItem';
import { communityRows } from './communityRows';
import { SignInPanel } from './SignInPanel';
import { sampleProgress } from './sampleProgress';

/** These have places of their own. */
const elsewhere = [TaskCondition.CommunityEnter, TaskCondition.CommunityTime, TaskCondition.AddDesktop];

/** The days and the tasks of the community, side by side. */
@RegisterClass('CommunitySignTaskView')
export class CommunitySignTaskView extends SignInPanel {
  readonly tabBar = this.c('tabBar', TabBar);
  private readonly signIn = this.g('signIn');
  readonly list = this.c('list', ScrollListView<CommunityTaskItem>);

  protected override onInit(): void {
    super.onInit();
    this.tabBar.setData([{ text: '每日签到' }, { text: '社区任务' }]);
    this.tabBar.onSelect = () => this.refresh();
  }

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    const hasDays = this.tabBar.selectedIndex === 0;
    this.signIn.active = hasDays;
    this.list.node.active = !hasDays;
    const rows = communityRows(kind => !elsewhere.includes(kind));
    this.list.updateItems(rows.map(row => ({ ...row, btnFunc: this.claim })));
  }

  protected override onShow(): void {
    super.onShow();
    this.askWhenBack();
  }
}

sampleArgs(CommunitySignTaskView, sampleProgress);
