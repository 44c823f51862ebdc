import { RegisterClass } from '../../core/base/RegisterClass';
import { stopTweens, tween } from '../../engine/tween';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { EmbeddedView } from '../../ui/view/EmbeddedView';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { ImageRichText } from '../../ui/widgets/ImageRichText';
import { ChatModule } from './ChatModule';
import { ChatMessage } from './ChatMsg';
import { buildText } from './chatText';

/** Units a second. */
const SPEED = 175;
/** Seconds in which the band opens or closes. */
const BAND = 0.3;

/** What the game announces runs across the top of the screen, one message after the other. */
@RegisterClass('BroadcastMarqueeView')
export class BroadcastMarqueeView extends EmbeddedView {
  override blockInput = false;
  override closeSound = false;
  private readonly band = this.g('bg');
  private readonly line = this.c('rich_txt', ImageRichText);
  private isRunning = false;

  protected override onShow(): void {
    this.next();
  }

  /** More has come; perhaps while the band was closing already. */
  override refresh(): void {
    if (this.isShown && !this.isRunning) this.next();
  }

  /** The band opens anew for each message, and closes behind the last one. */
  private next(): void {
    this.isRunning = ChatModule.Ins.marqueeQueue.length > 0;
    stopTweens(this.band);
    tween(this.band)
      .to(BAND, { scaleX: this.isRunning ? 1 : 0 })
      .call(() => {
        const entry = ChatModule.Ins.marqueeQueue.shift();
        if (entry) this.run(entry.text);
        else UIMgr.Ins.close(this.name);
      })
      .start();
  }

  /** From the right edge until the last character has left on the other side. */
  private run(text: string): void {
    const { node } = this.line;
    this.line.string = text;
    this.line.measureNow();
    const edge = this.root!.width / 2;
    const end = -edge - node.width;
    node.x = edge;
    tween(node)
      .to((edge - end) / SPEED, { x: end })
      .call(() => this.next())
      .start();
  }

  protected override onHide(): void {
    stopTweens(this.band);
    stopTweens(this.line.node);
    this.band.scaleX = 0;
    this.isRunning = false;
  }
}

sampleArgs(BroadcastMarqueeView, () => {
  const content = '服务器将于今晚<color=#c82929>零点</color>更新，请各位道友提前安排，以免错过奖励。/001';
  const info = ProtoCodec.create(ChatMessage, { content });
  for (let i = 0; i < 3; i++) ChatModule.Ins.marqueeQueue.push({ info, text: buildText(info), kind: 0 });
  return undefined;
});
