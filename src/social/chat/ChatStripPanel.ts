import { RiskModule } from '../../adventure/RiskModule';
import { RiskModuleEventType } from '../../adventure/RiskModuleEventType';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { ChatChannel } from '../../data/ChatChannel';
import { FeatureId } from '../../data/FeatureId';
import { NodePanel } from '../../ui/view/NodePanel';
import { UIMgr } from '../../ui/view/UIMgr';
import { ImageRichText } from '../../ui/widgets/ImageRichText';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { ChatModuleEventType } from './ChatEnum';
import { ChatModule } from './ChatModule';
import { nameBefore } from './ChatPreviewItem';

/** The newest message to players of all servers, in one line. It is there as soon as its function is open. */
@RegisterClass('ChatStripPanel')
export class ChatStripPanel extends NodePanel {
  private readonly button = this.c('bg', ScaleButton);
  private readonly text = this.c('rich_txt', ImageRichText);

  protected override onShow(): void {
    this.listen(RiskModule.Ins, RiskModuleEventType.StageChanged, () => this.refresh());
    this.listen(ChatModule.Ins, ChatModuleEventType.HistoryArrived, () => this.refresh());
    this.listen(ChatModule.Ins, ChatModuleEventType.NewMsg, () => this.refresh());
    this.listen(this.button, TouchEventType.Click, () => UIMgr.Ins.open('ChatView', ViewLayerType.Window));
    this.refresh();
  }

  override refresh(): void {
    this.root!.active = FunctionOpenMgr.Ins.checkOpen(FeatureId.ChatStrip, false).allow;
    const [entry] = ChatModule.Ins.latest(ChatChannel.PublicChannel, 1);
    this.text.string = entry ? nameBefore(entry) + entry.text : '快来和大家聊聊吧';
  }
}
