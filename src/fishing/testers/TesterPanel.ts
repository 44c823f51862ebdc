import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ask } from '../../gm/ask';
import { GmModule } from '../../gm/GmModule';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { NodePanel } from '../../ui/view/NodePanel';
import { UIMgr } from '../../ui/view/UIMgr';
import { FishingModule } from '../FishingModule';
import { FishingModuleEventType } from '../FishingModuleEventType';
import type { OptionListItem } from '../OptionListItem';

/** What the tackle grows by. */
const MATERIAL = 30000020;

const deeds: readonly (readonly [button: string, run: () => void])[] = [
  ['testModels', () => UIMgr.Ins.open('SpiritModelPopup', ViewLayerType.Window)],
  ['testCasts', () => ask('oneKeyFishing', { num: 10 })],
  ['testClear', () => FishingModule.Ins.setLog([])],
  ['testItems', () => GmModule.Ins.send('test', 'addItem', { code: MATERIAL, num: 1000 })],
  ['testBook', () => ask('addColorAllFish')],
];

/** 调试: what testers have at hand at the river, with the log of all catches. */
export class TesterPanel extends NodePanel {
  private readonly toggleBtn = this.c('testBtn', ColorBtn);
  private readonly body = this.g('testBody');
  private readonly lines = this.c('testLog', ScrollListView<OptionListItem>);
  private readonly deedBtns = deeds.map(([button]) => this.c(button, ColorBtn));

  protected override onShow(): void {
    this.listen(FishingModule.Ins, FishingModuleEventType.LogChanged, this.refresh);
    this.listen(this.toggleBtn, TouchEventType.Click, () => {
      this.body.active = !this.body.active;
    });
    for (const [i, [, run]] of deeds.entries()) this.listen(this.deedBtns[i]!, TouchEventType.Click, run);
  }

  override refresh(): void {
    this.lines.items = FishingModule.Ins.catchLog;
  }
}
