import { GameMgr } from '../../boot/session/GameMgr';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { toast } from '../../core/open/toast';
import { FeatureId } from '../../data/FeatureId';
import { RedDotKey } from '../../data/RedDotKey';
import { Switch, SwitchKey } from '../../data/SwitchKey';
import { PlatformBridge } from '../../platform/adapters/PlatformBridge';
import { CmdType } from '../../platform/CmdType';
import { platformPort } from '../../platform/platformPort';
import { SDKMgr } from '../../platform/SDKMgr';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { NoticeKind } from '../../ui/state/GameNotices';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { UIMgr } from '../../ui/view/UIMgr';
import { RoleModule } from '../RoleModule';
import { RoleSwitch } from '../roleSwitches';

interface AccountButton {
  /** Always, unless it says otherwise. */
  isShown?(): boolean;
  onClick(): void;
}

const numberOf = (key: SwitchKey, byDefault = 0) => Number(SDKMgr.Ins.getSwitch(key, byDefault));
const isOn = (key: SwitchKey, byDefault?: number) => numberOf(key, byDefault) === 1;

const opens = (view: string, isShown?: () => boolean): AccountButton => ({
  isShown,
  onClick: () => void UIMgr.Ins.open(view, ViewLayerType.Window),
});

/** Some hosts have a chat with customer service. */
const service = () => SDKMgr.Ins.sdk as { kefu?(): void };

/** What the player's card offers, by the names of its buttons. */
export const accountButtons: Readonly<Record<string, AccountButton>> = {
  btn_avatar: opens('ModifyAvatarView'),
  btn_rename: opens('RenamePopup'),
  btn_setting: opens('SettingView'),
  btn_server: opens('ServerListView'),
  btn_edge: opens('SafeTopAdjustView'),
  btn_redeem: opens('RedeemCodePopup', () => numberOf(RoleSwitch.HideRedeemCode) === 0),
  btn_phone: opens(
    'PhoneBindPopup',
    () => (isOn(Switch.PhoneBind) || isOn(Switch.BindPhoneCenter)) && RoleModule.Ins.conditionMet,
  ),

  btn_notice: {
    isShown: () => isOn(Switch.NoticeAutoShow, 1),
    onClick() {
      const { allow } = FunctionOpenMgr.Ins.checkOpen(FeatureId.Notice);
      if (allow) MainStateMgr.Ins.showNotice(NoticeKind.Game, false, true);
    },
  },

  btn_kefu: {
    isShown: () => $preview || (service().kefu !== undefined && Boolean($pf('kefu', 0))),
    onClick() {
      if (!$pf('kefu', 0)) return;
      if (service().kefu) service().kefu!();
      else toast.show('敬请期待');
    },
  },

  btn_logout: {
    isShown: () => $preview || SDKMgr.Ins.sdk.logout !== PlatformBridge.prototype.logout,
    onClick() {
      if (!$preview) {
        SDKMgr.Ins.sdk.logout();
        return;
      }
      platformPort.agent().account = '';
      GameMgr.Ins.restart();
    },
  },

  /** The host keeps the game among the player's favourites. */
  btn_collect: {
    isShown: () => isOn(RoleSwitch.CollectSteps) || isOn(SwitchKey.TouTiao),
    onClick() {
      const { sdk } = SDKMgr.Ins;
      if (isOn(RoleSwitch.CollectSteps)) {
        for (const kind of [CmdType.CollectStep1, CmdType.CollectStep2, CmdType.CollectStep3]) sdk.cmd({ kind });
      } else if (isOn(SwitchKey.TouTiao)) {
        sdk.cmd({ kind: CmdType.Collect, subType: 'collect' }, () => RedDotMgr.Ins.refreshDot(RedDotKey.RoleCollect));
      }
    },
  },
};

export const collectCaption = () => (isOn(RoleSwitch.CollectSteps) ? '收藏' : '关注');
