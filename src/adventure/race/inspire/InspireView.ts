import { RegisterClass } from '../../../core/base/RegisterClass';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import type { UpArrowLabel } from '../../../ui/common/attr/UpArrowLabel';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ColorCostBtn } from '../../../ui/common/button/ColorCostBtn';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { PopupView } from '../../../ui/view/PopupView';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import { AdvInspireTable } from '../AdvInspireTable';
import { AdvModule } from '../AdvModule';
import { AdvModuleEventType } from '../AdvModuleEventType';
import { AdvProxy } from '../AdvProxy';
import { sampleContest } from '../sampleContest';
import { inspireItem, inspireOffer, inspireRises } from './inspireRows';

/** The player's team becomes stronger for this week's contest, level by level. */
@RegisterClass('InspireView')
export class InspireView extends PopupView {
  private readonly rows = this.c('rows', LayoutListView<UpArrowLabel>);
  private readonly buyBtn = this.c('btn_up', ColorCostBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  /** As shown. */
  private level = 0;
  /** That the button buys. */
  private levels = 1;
  /** Server seconds. */
  private boughtAt = 0;

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.buyBtn, TouchEventType.Click, this.buy);
    this.listen(AdvModule.Ins, AdvModuleEventType.InspireDone, this.onDone);
  }

  override refresh(): void {
    const [kind = 0, code = 0] = inspireItem() ?? [];
    const { inspireLevel: level } = AdvModule.Ins;
    if (!AdvInspireTable.get(level + 1)) {
      this.close();
      return;
    }
    const { levels, num } = inspireOffer(level, EntityFactory.Ins.createByType(kind, code)?.hasNum ?? 0);
    this.level = level;
    this.levels = levels;
    const next = level + levels;
    const rises = [{ name: '激励等级:', leftAttr: level, rightAttr: next }, ...inspireRises(level, next)];
    this.rows.items = rises.map((row, i) => ({ ...row, showBackground: i % 2 === 0 }));
    this.buyBtn.string = `激励${levels}次`;
    this.buyBtn.cost = { kind, code, num };
  }

  private buy(): void {
    if (!AdvModule.Ins.isFighting) {
      this.close(); // the contest has just ended
      return;
    }
    const now = TimeMgr.Ins.serverTime();
    if (now === this.boughtAt) {
      toast.show('操作频繁');
      return;
    }
    this.boughtAt = now;
    AdvProxy.Ins.inspire({ times: this.levels });
  }

  private onDone(): void {
    const { inspireLevel } = AdvModule.Ins;
    const rises = inspireRises(this.level, inspireLevel);
    UIMgr.Ins.open('InsprieSuccessView', ViewLayerType.Window, rises);
    if (!AdvInspireTable.get(inspireLevel + 1)) toast.show('已到达最高等级');
    this.refresh();
  }
}

sampleArgs(InspireView, () => void sampleContest());
