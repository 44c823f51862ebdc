import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { deviceKeys, sharedConfig, toolsCode } from '../../core/settings';
import { EditBox } from '../../engine/components/EditBox';
import { Toggle } from '../../engine/components/Toggle';
import { drivers } from '../../engine/drivers';
import { system } from '../../engine/system';
import { SDKMgr } from '../../platform/SDKMgr';
import { RoleModule } from '../../player/RoleModule';
import { PayGoodsModule } from '../../player/recharge/PayGoodsModule';
import { PayKind } from '../../player/recharge/PayOrder';
import { RechargeModule } from '../../player/recharge/RechargeModule';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { chooseHomeBuild, chooseVersion, restartApp } from '../version/chooseVersion';
import { GameVersions } from '../version/GameVersions';
import { AccountInfoView } from './AccountInfoView';
import { infoLine } from './infoLine';

const TEST_GOODS = 99;
/** Browsers, on phones and on desks. */
const browsers = [100, 101];

/** Who plays which version. Testers choose another one here, and those who know the code find their tools. */
@RegisterClass('AccountInfoPopup')
export class AccountInfoPopup extends PopupView {
  private readonly closeBtn = this.c('closeBtn', ScaleButton);
  private readonly info_lb = this.c('info_lb', GameLabel);
  private readonly btns = this.g('btns');
  private readonly payBtn = this.c('pay', ScaleButton);
  private readonly adBtn = this.c('ad', ScaleButton);
  /** Of the digits 1, 2 and 3. */
  private readonly spots = ['gm11', 'gm22', 'gm33'].map(name => this.g(name));

  private readonly versionArea = this.g('versionArea');
  private readonly versionBox = this.c('versionBox', EditBox);
  private readonly versionList = this.c('versionList', ScrollListView);
  private readonly listBtn = this.c('listBtn', ColorBtn);
  private readonly listCloseBtn = this.c('listCloseBtn', ScaleButton);
  private readonly applyVersion = this.g('applyVersion');
  private readonly onlineConfig = this.c('onlineConfig', Toggle);
  private readonly sharedConfig = this.c('sharedConfig', Toggle);
  private readonly homeBuild = this.c('homeBuild', Toggle);
  private readonly applyBuild = this.g('applyBuild');

  private gmPwd = '';
  private readonly versions = new GameVersions();
  private selVer = '';

  protected override onInit(): void {
    const canChoose = $isNative || browsers.includes(system.platform);
    this.versionArea.active = canChoose;
    if (!canChoose) return;
    this.versions.load(() => {
      if (!this.isLoaded) return;
      this.versionBox.string ||= drivers.storage.get(deviceKeys.testVersion) || mkVer;
      this.fillList();
    });
  }

  override onOpen(): void {
    if (RoleModule.Ins.info) this.gmPwd = '';
    this.showList(false);
    this.homeBuild.isChecked = Boolean(drivers.storage.get(deviceKeys.homeBuild));
  }

  override refresh(): void {
    const isPlaying = RoleModule.Ins.info !== undefined;
    this.btns.active = isPlaying;
    this.info_lb.string = isPlaying ? infoLine() : 'gm啊';
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.payBtn, TouchEventType.Click, buyTestGoods);
    this.listen(this.adBtn, TouchEventType.Click, () => SDKMgr.Ins.sdk.playAds({ slotKey: 'test' }));
    for (const [i, spot] of this.spots.entries()) {
      this.listen(spot, 'touch-end', () => {
        this.gmPwd += i + 1;
        this.tryGm();
      });
    }
    for (const button of [this.listBtn, this.listCloseBtn]) {
      this.listen(button, TouchEventType.Click, () => this.showList(!this.versionList.node.active));
    }
    this.listen(this.applyVersion, 'touch-end', this.onApplyVersion);
    this.listen(this.applyBuild, 'touch-end', () => {
      chooseHomeBuild(this.homeBuild.isChecked);
      restartApp();
    });
  }

  /** After a wrong digit the panel has to be opened anew. */
  private tryGm(): void {
    if (this.gmPwd !== toolsCode) return;
    this.gmPwd = '';
    UIMgr.Ins.open(AccountInfoView, ViewLayerType.GM);
  }

  // ---------------------------------------------------------------- versions

  private showList(isShown: boolean): void {
    this.versionList.node.active = isShown;
    this.listCloseBtn.node.active = isShown;
    this.fillList();
  }

  private fillList(): void {
    if (!this.versionList.node.active) return;
    const { all, current } = this.versions;
    const onAccountSelected = (version: string) => this.onAccountSelected(version);
    this.versionList.items = all.map(account => ({
      account,
      isVer: true,
      isCurrent: account === current,
      onAccountSelected,
    }));
  }

  private onAccountSelected(version: string): void {
    this.versionBox.string = version;
    this.selVer = version;
    this.showList(false);
  }

  private onApplyVersion(): void {
    const { selVer, versions, onlineConfig } = this;
    const other = this.sharedConfig.isChecked ? sharedConfig : undefined;
    if (selVer) chooseVersion(selVer, versions.current, onlineConfig.isChecked ? versions.current : other);
    restartApp();
  }
}

function buyTestGoods(): void {
  const goods = PayGoodsModule.Ins.getGoods(TEST_GOODS);
  if (goods) RechargeModule.Ins.requestPay(goods, PayKind.Goods);
  else toast.show('没有测试商品');
}
