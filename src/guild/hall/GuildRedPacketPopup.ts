import type { ActAnswer, ActRequest } from '../../activity/ActActions';
import { ActHelpTable } from '../../activity/ActHelpTable';
import { ActModule } from '../../activity/ActModule';
import type { ActArgs } from '../../activity/view/ActWindow';
import { BaseActPopup } from '../../activity/view/BaseActPopup';
import { sampleAct } from '../../activity/view/sampleAct';
import { RegisterClass } from '../../core/base/RegisterClass';
import { listOf } from '../../core/base/readJson';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { HelpTable } from '../../data/tables/HelpTable';
import { HeroSpine } from '../../hero/model/HeroSpine';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { toValues } from '../../net/entity/RewardList';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { PlayerBrief } from '../../net/records/PlayerBrief';
import { RoleModule } from '../../player/RoleModule';
import { RoleModuleEventType } from '../../player/RoleModuleEventType';
import { PlayerInfo } from '../../player/RoleMsg';
import { SummonerRankRules } from '../../player/summoner/SummonerRankRules';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { HelpPopup } from '../../ui/common/help/HelpPopup';
import { RewardListPopup } from '../../ui/common/reward/RewardListPopup';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { type RedPacket, type RedPackets, redPacketActId, redPacketSenderId, remainingRedPackets } from '../redPackets';

/** A red packet for the guild, with the member who has given it. After it comes the next one. */
@RegisterClass('GuildRedPacketPopup')
export class GuildRedPacketPopup extends BaseActPopup<readonly RedPacket[], RedPackets> {
  private readonly figure = this.c('figure', HeroSpine);
  private readonly sender = this.c('sender', GameLabel);
  private readonly left = this.c('left', GameLabel);
  private readonly openBtn = this.c('openBtn', ColorBtn);
  private readonly rewardBtn = this.c('rewardBtn', ColorBtn);
  private readonly helpBtn = this.c('helpBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.left.string = `剩余可领取${remainingRedPackets()}份`;
    this.showSender(undefined);
    if (this.isShown) this.lookUpSender();
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.openBtn, TouchEventType.Click, () => {
      ActModule.Ins.doActionNotifyFirst({ code: this.code }, { window: this });
    });
    this.listen(this.rewardBtn, TouchEventType.Click, this.showRewards);
    this.listen(this.helpBtn, TouchEventType.Click, () => {
      const content = HelpTable.get(ActModule.Ins.unlockIdOf(this.code))?.content ?? ActHelpTable.get(this.code)?.help;
      UIMgr.Ins.open(HelpPopup, ViewLayerType.Tooltip, { content });
    });
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(RoleModule.Ins, RoleModuleEventType.playerInfo, (_, [{ base }]: [PlayerInfo]) => {
      if (base && base.roleId === redPacketSenderId()) this.showSender(base);
    });
    this.lookUpSender();
  }

  private lookUpSender(): void {
    const roleId = redPacketSenderId();
    if (roleId) RoleModule.Ins.queryPlayer(roleId);
  }

  private showSender(player: PlayerBrief | undefined): void {
    this.sender.string = player?.name ?? '';
    this.figure.node.active = player !== undefined;
    if (player) this.figure.model = SummonerRankRules.summonerModelPath(player.skinId);
  }

  private showRewards(): void {
    const firsts = listOf(this.info?.config).map(({ rewards }) => rewards[0]);
    const rewards = EntityFactory.Ins.createRewardList(toValues(firsts));
    if (rewards) UIMgr.Ins.open(RewardListPopup, ViewLayerType.Window, { rewards, tip: '打开红包可获得以下奖励之一' });
  }

  override onActionResult(request: ActRequest, answer: ActAnswer): void {
    super.onActionResult(request, answer);
    if (!answer.reward) toast.show('手慢了，红包已被领完');
  }

  protected override onDataUpdate(_: ActModule, [id]: [id?: number]): void {
    if (id !== this.code) return;
    if (remainingRedPackets() && redPacketSenderId()) this.refresh();
    else this.close();
  }
}

sampleArgs(GuildRedPacketPopup, () => {
  const roleId = 100_900;
  const base = ProtoCodec.create(PlayerBrief, { roleId, name: '逍遥散人' });
  RoleModule.Ins.playerInfo(ProtoCodec.create(PlayerInfo, { base }), [0]);
  const config: RedPacket[] = [100, 200, 500].map(num => ({ rewards: [[1, 1, num]] }));
  sampleAct(redPacketActId(), config, { redPacketTotal: 5, redPacketTaken: 2, roleId });
  return { actCode: redPacketActId() };
});
