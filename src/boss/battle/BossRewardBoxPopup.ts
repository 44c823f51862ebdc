import { BattleModule } from '../../battle/view/BattleModule';
import { sampleBattle } from '../../battle/view/sampleBattle';
import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { NumFormat } from '../../core/text/NumFormat';
import { EntityType } from '../../data/EntityType';
import { SoundName } from '../../data/SoundName';
import { RewardParser } from '../../net/entity/RewardParser';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { SReward } from '../../net/records/SReward';
import { AudioMgr } from '../../ui/audio/AudioMgr';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ItemGrid } from '../../ui/common/item/ItemGrid';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ProgressBarEx } from '../../ui/widgets/ProgressBarEx';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { bossEventOf } from '../bossEvents';
import { sampleBosses } from '../sampleBosses';
import type { BossResultArgs } from './BossDamageResultPopup';

/** What one battle against a boss has brought. When it closes, the battle is over. */
@RegisterClass('BossRewardBoxPopup')
export class BossRewardBoxPopup extends PopupView<BossResultArgs> {
  private readonly light = this.c('light', SpinePlayer);
  private readonly damage = this.c('damage', ProgressBarEx);
  private readonly damageText = this.c('damageText', GameLabel);
  private readonly boxes = this.g('boxes');
  private readonly boxCount = this.c('boxCount', GameLabel);
  private readonly rewards = this.c('rewards', ItemGrid);
  private readonly noReward = this.c('noReward', GameLabel);
  private readonly confirmBtn = this.c('confirmBtn', ColorBtn);

  override onOpen({ module }: BossResultArgs): void {
    const { bossCode, rules } = bossEventOf(module);
    if (!bossCode && rules.rewardBoard) {
      this.close(); // the day has ended, and its boss has gone
      return;
    }
    this.light.playIntro();
    AudioMgr.Ins.playSound(SoundName.Victory);
  }

  protected override onShow(): void {
    this.listen(this.confirmBtn, TouchEventType.Click, this.close);
  }

  override refresh(): void {
    const { boxes, battleUuid, newBoxCount } = bossEventOf(this.args.module);
    const battle = BattleModule.Ins.getBattle(battleUuid);
    const next = boxes.find(({ hurt }) => hurt > (battle?.damage ?? 0)) ?? boxes.at(-1);
    const target = next?.hurt ?? 0;
    const damage = battle?.damage ?? target;
    this.damage.init(damage, target || 1);
    this.damageText.string = [damage, ...(next ? [target] : [])].map(each => NumFormat.formatNum(each)).join('/');
    this.boxes.active = boxes.length > 0;
    this.boxCount.string = `×${newBoxCount}`;
    const rewards = RewardParser.Ins.entitiesIn(battle?.reward);
    this.rewards.things = rewards?.entites;
    this.noReward.node.active = !rewards;
    this.noReward.string = next ? '未达成奖励档位暂无奖励' : '暂无奖励';
  }

  protected override onClose(): void {
    bossEventOf(this.args.module).endBattle();
  }
}

sampleArgs(BossRewardBoxPopup, () => {
  const args = sampleBosses();
  const currencies = [1, 4].map(code => ({ kind: EntityType.Currency, code, num: 240 }));
  const reward = ProtoCodec.create(SReward, { currencies });
  BattleModule.Ins.addBattle({ ...sampleBattle(), damage: 181_234, reward });
  Object.assign(bossEventOf(args.module), { battleUuid: 'sample', newBoxCount: 2 });
  return args;
});
