import { ActModule } from '../../activity/ActModule';
import { RiskModule } from '../../adventure/RiskModule';
import { BattleModule } from '../../battle/view/BattleModule';
import { BattlePlayerComponent } from '../../battle/view/scene/BattlePlayerComponent';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { toast } from '../../core/open/toast';
import { BattleType } from '../../data/BattleType';
import { Switch } from '../../data/SwitchKey';
import { engine } from '../../engine/Engine';
import { classByName } from '../../engine/registry';
import { NetSession } from '../../net/session/NetSession';
import { SDKMgr } from '../../platform/SDKMgr';
import { ChatModule } from '../../social/chat/ChatModule';
import { FriendProxy } from '../../social/friend/FriendProxy';
import { StoryMgr } from '../../story/StoryMgr';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { BaseView } from '../../ui/view/BaseView';
import { UIMgr } from '../../ui/view/UIMgr';
import { MemoryReportView } from '../screen/MemoryReportView';
import { type Commands, toNumber } from './Command';

/** Nothing would ever move again at speed 0. */
const speedOf = (text?: string) => Math.max(0, toNumber(text)) || 1;

/** Switches of the game, and ways into its windows. */
export const clientCommands: Commands = {
  testoffline: () => NetSession.Ins.fail(),
  setSpeed([factor]) {
    engine.timeScale = speedOf(factor);
  },
  /** Only of the adventure's battles. */
  setHangupSpeed([factor]) {
    const scene = BattleModule.Ins.getScene(BattleType.Risk);
    scene?.ctrl.finder.getComp('main', BattlePlayerComponent)?.setSpeedMultiplier(speedOf(factor));
  },
  autoTorch: () => RiskModule.Ins.toggleAutoFire(),
  /** Until the game is loaded anew. */
  skipBattle() {
    MainStateMgr.Ins.battleSkipAllowed = true;
  },

  showProfiler() {
    if (UIMgr.Ins.isOpen(MemoryReportView)) UIMgr.Ins.close(MemoryReportView);
    else UIMgr.Ins.open(MemoryReportView, ViewLayerType.GM);
  },
  openLanguage: () => void UIMgr.Ins.open('LanguagePopup', ViewLayerType.GM),
  openActivityView([id]) {
    if (toNumber(id)) ActModule.Ins.openAct(toNumber(id));
    else toast.show('请输入活动ID');
  },
  storyTest: ([id]) => StoryMgr.Ins.playStory(toNumber(id)),
  $openView([name = '']) {
    try {
      if (!(classByName(name)?.prototype instanceof BaseView)) throw new Error(`There is no view ${name}`);
      UIMgr.Ins.open(name, ViewLayerType.Window);
    } catch {
      toast.show('打开页面异常！');
    }
  },

  addFriend: ([id]) => FriendProxy.Ins.applyFriend({ friendId: toNumber(id) }),
  /** The text service says what is wrong with it. */
  sensitiveCheck([text = '']) {
    if (SDKMgr.Ins.getSwitch<unknown>(Switch.TextCheck, false)) ChatModule.Ins.checkText(text, () => {});
    else toast.show('敏感词检测未开启');
  },
};
