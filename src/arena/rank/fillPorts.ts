import { AgentMgr } from '../../boot/login/AgentMgr';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { PlayerBrief } from '../../net/records/PlayerBrief';
import { RoleModule } from '../../player/RoleModule';
import { entryPort } from '../../ui/common/entry/entryPort';
import { rankPort } from '../../ui/common/rank/rankPort';
import { tabPort } from '../../ui/common/tab/tabPort';
import { RankBoardConfig } from './RankBoardConfig';
import { RankModule } from './RankModule';
import { RankModuleEventType } from './RankModuleEventType';
import { type RankTab, RankTabInfo, RankTabViews } from './RankTabConfig';

// What others need of the rankings.

rankPort.request = (rankType, subType, maxAge, onAnswer) =>
  RankModule.Ins.requestRank(rankType, subType, maxAge, onAnswer);
rankPort.player = () => {
  const { info } = RoleModule.Ins;
  return info && ProtoCodec.create(PlayerBrief, info);
};
rankPort.showsServers = () => AgentMgr.Ins.showServerTag;

entryPort.rankArrived = () => ({ sender: RankModule.Ins, type: RankModuleEventType.RankListArrived });

tabPort.board = key => RankBoardConfig[key];
tabPort.kind = type => {
  const tab = RankTabInfo[type as RankTab];
  return tab && { tab, view: RankTabViews[type as RankTab] };
};
