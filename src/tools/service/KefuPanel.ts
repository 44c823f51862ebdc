import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { ResPath } from '../../core/res/ResPath';
import { Switch } from '../../data/SwitchKey';
import { CmdType } from '../../platform/CmdType';
import { platformPort } from '../../platform/platformPort';
import { SDKMgr } from '../../platform/SDKMgr';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ScaleButton } from '../../ui/widgets/ScaleButton';

/** How players reach customer service. The servers say it: up to two contacts, or a picture with a code to scan. */
@RegisterClass('KefuPanel')
export class KefuPanel extends PopupView {
  private readonly gp_main = this.g('gp_main');
  private readonly rows = ['line1', 'line2'].map(name => this.g(name));
  private readonly captions = ['caption1', 'caption2'].map(name => this.c(name, GameLabel));
  private readonly values = ['value1', 'value2'].map(name => this.c(name, GameLabel));
  private readonly copyBtns = ['copyBtn1', 'copyBtn2'].map(name => this.c(name, ColorBtn));
  private readonly picture = this.c('picture', GameSprite);
  private readonly emptyTip = this.g('emptyTip');
  private readonly onlineBtn = this.c('onlineBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ScaleButton);

  override refresh(): void {
    const host = SDKMgr.Ins;
    const picture = host.getSwitch(Switch.KefuImg, '');
    // A line that begins with digits arrives as a number.
    const lines = [Switch.KefuLine, Switch.KefuLine2].map(key => String(host.getSwitch(key, '')));
    this.gp_main.active = !picture;
    this.picture.source = picture && ResPath.uiPath(`service/${picture}`);
    lines.forEach((line, place) => {
      this.showLine(line, place);
    });
    this.onlineBtn.node.active = Number(host.getSwitch(Switch.Kefu, 0)) !== 0;
    this.emptyTip.active = !picture && !lines.some(Boolean) && !this.onlineBtn.node.active;
  }

  protected override onShow(): void {
    this.copyBtns.forEach((button, i) => {
      this.listen(button, TouchEventType.Click, () => copy(this.values[i]!.string));
    });
    this.listen(this.onlineBtn, TouchEventType.Click, () => SDKMgr.Ins.sdk.cmd({ kind: CmdType.CustomerService }));
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  /** "客服QQ,123456" */
  private showLine(line: string, place: number): void {
    this.rows[place]!.active = line !== '';
    const [caption = '', value = ''] = line.split(',');
    this.captions[place]!.string = caption;
    this.values[place]!.string = value;
    this.copyBtns[place]!.string = `复制${caption}`;
  }
}

const copy = (text: string) =>
  SDKMgr.Ins.sdk.copyText(text, isCopied => toast.show(isCopied ? '复制成功' : '复制失败'));

sampleArgs(KefuPanel, () => {
  const switches = { Switch10017: '客服电话,400-1234567', Switch10018: '客服QQ,1234567890', Switch10028: 1 };
  const config = platformPort.config();
  platformPort.config = () => ({ ...config, switches });
  return undefined;
});
