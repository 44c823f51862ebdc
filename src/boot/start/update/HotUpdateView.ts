import { RegisterClass } from '../../../core/base/RegisterClass';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { Label } from '../../../engine/components/Label';
import { ProgressBar } from '../../../engine/components/ProgressBar';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { UIMgr } from '../../../ui/view/UIMgr';
import { View } from '../../../ui/view/View';
import { brandParams } from '../../config/brandParams';
import { HostConfig } from '../../config/HostConfig';
import { NoticeAgreementType } from '../../config/NoticeAgreementType';
import { HotUpdateEventType } from './HotUpdateEventType';
import { HotUpdater } from './HotUpdater';

/** How far the update of an installed app is. The login comes after it. */
@RegisterClass('HotUpdateView')
export class HotUpdateView extends View {
  private readonly tip = this.c('tip', Label);
  private readonly percent = this.c('percent', Label);
  private readonly size = this.c('size', Label);
  private readonly version = this.c('version', Label);
  private readonly bar = this.c('bar', ProgressBar);
  private readonly retryBtn = this.c('retryBtn', ColorBtn);
  private readonly ageBtn = this.c('ageBtn', ColorBtn);
  private readonly firstBadge = this.g('badge1');
  private readonly secondBadge = this.g('badge2');
  private readonly extraBadge = this.g('badge3');
  private readonly logo = this.g('sp_logo');

  override onOpen(): void {
    const { updateVer } = HostConfig.Ins;
    this.tip.string = '正在检查资源更新...';
    this.version.string = `v${mkVer}_v${updateVer}`;
    this.size.string = '---';
    this.showFraction(0);
    for (const [part, name] of Object.entries(brandParams)) {
      this[part as keyof typeof brandParams].active = !$pf(name, 0);
    }
  }

  protected override onShow(): void {
    this.listen(this.retryBtn, TouchEventType.Click, this.onRetry);
    this.listen(this.ageBtn, TouchEventType.Click, this.onAge);
    const updater = HotUpdater.Ins;
    if (!updater) return;
    this.listen(updater, HotUpdateEventType.Status, this.onStatus);
    this.listen(updater, HotUpdateEventType.Progress, this.onProgress);
    this.listen(updater, HotUpdateEventType.Done, this.onDone);
    // It may fail at once.
    updater.tryUpdate(HostConfig.Ins.updateVer);
  }

  private onStatus(_: HotUpdater, [text]: [string]): void {
    this.tip.string = text;
  }

  private onProgress(_: HotUpdater, [fraction, size]: [number, string]): void {
    const isKnown = !Number.isNaN(fraction);
    this.showFraction(isKnown ? fraction : 0);
    this.size.string = isKnown ? size : '';
    if (isKnown) this.tip.string = '更新中...';
  }

  private onDone(_: HotUpdater, [text]: [string]): void {
    this.tip.string = text;
    this.showFraction(1);
  }

  private showFraction(fraction: number): void {
    this.percent.string = `${Math.min(100, Math.round(fraction * 10_000) / 100)}%`;
    this.bar.progress = fraction;
  }

  /** What has stopped begins anew. */
  private onRetry(): void {
    const updater = HotUpdater.Ins;
    if (updater?.updating) updater._retry();
    else updater?.tryUpdate(HostConfig.Ins.updateVer);
  }

  private onAge(): void {
    UIMgr.Ins.open('NoticeAgreementPopup', ViewLayerType.Window, { kind: NoticeAgreementType.Age16 });
  }
}
