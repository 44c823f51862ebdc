import { isMiniGamePage } from '../../../boot/login/pageAddress';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { JumpMgr } from '../../../core/open/JumpMgr';
import { FeatureId } from '../../../data/FeatureId';
import { RedDotKey } from '../../../data/RedDotKey';
import { SwitchKey } from '../../../data/SwitchKey';
import { FishingModule } from '../../../fishing/FishingModule';
import { SDKMgr } from '../../../platform/SDKMgr';
import { UIMgr } from '../../../ui/view/UIMgr';
import { BTN_TYPE } from '../BTN_ID';
import { addButtons, iconOf, isAllowed, isOffered, open } from './addButtons';

const always = () => true;

// In the panel at the side.
addButtons({
  MAIL: {
    label: '邮件',
    icon: iconOf('mail'),
    showType: BTN_TYPE.ICON1,
    noticeType: RedDotKey.Mail,
    isOpenFunc: always,
    unlockModule: FeatureId.Mail,
    clickFunc: open('MailBoxView'),
  },
  FRIEND: {
    label: '好友',
    icon: iconOf('friend'),
    showType: BTN_TYPE.ICON1,
    noticeType: RedDotKey.Friend,
    isOpenFunc: () => isAllowed(FeatureId.Friend),
    clickFunc: open('FriendView'),
  },
  TASK: {
    label: '任务',
    icon: iconOf('task'),
    showType: BTN_TYPE.ICON1,
    noticeType: RedDotKey.TaskEntry,
    isOpenFunc: () => isOffered(FeatureId.Task),
    clickFunc: open('TaskPopup'),
  },
  RANK: {
    label: '排行榜',
    icon: iconOf('rank'),
    showType: BTN_TYPE.ICON1,
    isOpenFunc: always,
    unlockModule: FeatureId.Ranking,
    clickFunc: () => JumpMgr.Ins.jumpTo('TabPopup', { boardKey: 'MainBoard' }),
  },
  Shop: {
    label: '黑市',
    icon: iconOf('shop'),
    showType: BTN_TYPE.ICON1,
    noticeType: RedDotKey.BlackMarket,
    isOpenFunc: () => isAllowed(FeatureId.BlackMarket),
    clickFunc: () => JumpMgr.Ins.jumpTo(FeatureId.BlackMarket),
  },
  GAME_HALL: {
    label: '游戏厅',
    icon: iconOf('game'),
    showType: BTN_TYPE.ICON1,
    noticeType: RedDotKey.MiniGameHall,
    isOpenFunc: () => isAllowed(FeatureId.GameHall),
    clickFunc: open('MiniGameHallView'),
  },
});

// The large ones below the battle.
addButtons({
  Gacha: {
    label: '唤灵阵',
    icon: iconOf('summon'),
    showType: BTN_TYPE.FEATURE,
    noticeType: RedDotKey.SummonCircle,
    isOpenFunc: () => isOffered(FeatureId.SummonFunc),
    clickFunc: open('SummonView'),
  },
  Gacha2: {
    label: '炼宝炉',
    icon: iconOf('forge'),
    showType: BTN_TYPE.FEATURE,
    noticeType: RedDotKey.ToyFurnace,
    isOpenFunc: () => isOffered(FeatureId.ToyDraw),
    clickFunc: open('ToyDrawView'),
  },
  FISH: {
    name: 'Fish',
    label: '忘川引魂',
    icon: iconOf('fishing'),
    showType: BTN_TYPE.FEATURE,
    noticeType: RedDotKey.Fishing,
    isOpenFunc: () => isAllowed(FeatureId.Fishing),
    clickFunc: () => FishingModule.Ins.openFishing(),
  },
  Guild: {
    label: '门派',
    icon: iconOf('guild'),
    showType: BTN_TYPE.FEATURE,
    noticeType: RedDotKey.GuildEntry,
    isOpenFunc: () => isAllowed(FeatureId.Guild),
    clickFunc: () => JumpMgr.Ins.jumpTo(FeatureId.Guild),
  },
});

addButtons({
  HIGH_PVP: {
    label: '决战九霄',
    icon: iconOf('crown'),
    showType: BTN_TYPE.ACTIVITY,
    noticeType: RedDotKey.HighPvp,
    isOpenFunc: () => isAllowed(FeatureId.HighPVP),
    clickFunc: () => JumpMgr.Ins.jumpTo(FeatureId.HighPVP),
  },
  MinGame: {
    label: 'raze',
    icon: iconOf('void_tower'),
    showType: BTN_TYPE.ACTIVITY,
    isOpenFunc: () =>
      SDKMgr.Ins.getSwitch(SwitchKey.MinGame, '') !== '' && !isMiniGamePage() && isAllowed(FeatureId.VoidTower),
    clickFunc: () => void UIMgr.Ins.open('VoidTowerHubView', ViewLayerType.ExtGame),
  },
  // The next two stand in no area at present.
  TREASURE: {
    label: '宝物机',
    icon: iconOf('treasure'),
    showType: BTN_TYPE.FEATURE,
    noticeType: RedDotKey.ToyMachine,
    isOpenFunc: () => isAllowed(FeatureId.ToyDraw),
    clickFunc: open('ToyDrawView'),
  },
  SPIRIT: {
    label: '灵仆',
    icon: iconOf('pet'),
    showType: BTN_TYPE.FEATURE,
    noticeType: RedDotKey.SpiritServant,
    isOpenFunc: always,
    unlockModule: FeatureId.FriendPet,
    clickFunc: open('FriendPetView'),
  },
});
