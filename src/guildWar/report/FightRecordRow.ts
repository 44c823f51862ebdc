/*
 * Shows one fight as a row with two sides, each with head, name, server, power, result sign and
 * health bar. The fight itself names only role ids, so a refresh gets the players from the war
 * module. The data says whether the sides are swapped, and the row decides nothing about that
 * itself.
 */
import { BattleProxy } from '../../battle/BattleProxy';
import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { NumFormat } from '../../core/text/NumFormat';
import { TimeMgr } from '../../core/time/TimeMgr';
import type { ProgressBar } from '../../engine/components/ProgressBar';
import { field } from '../../engine/fields';
import type { HeadIconComponent } from '../../player/head/HeadIconComponent';
import type { ColorBtn } from '../../ui/common/button/ColorBtn';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import { GuildWarModule } from '../GuildWarModule';
import type { SFight } from '../GuildWarMsg';
import { resultSigns } from './resultSigns';

export interface FightRowData {
  fight: SFight;
  /** The defender stands on the left. */
  isMirrored: boolean;
}

/** A fight of two players on a lane. */
@RegisterClass('FightRecordRow')
export class FightRecordRow extends BaseItem<FightRowData> {
  /** Of the two sides. */
  @field heads: HeadIconComponent[] = [];
  /**
   * In these lists index 0 is the left side and index 1 the right one.
   */
  @field names: GameLabel[] = [];
  @field servers: GameLabel[] = [];
  @field powers: GameLabel[] = [];
  @field signs: GameSprite[] = [];
  @field bars: ProgressBar[] = [];
  @field date_lb!: GameLabel;
  @field replayBtn!: ColorBtn;

  override onEnable(): void {
    super.onEnable();
    // Reads the data at the moment of the click, so the button replays the fight the row shows
    // then.
    this.listen(this.replayBtn, TouchEventType.Click, () =>
      BattleProxy.Ins.watchReplay({ uuids: [this.data.fight.battleUuid] }),
    );
  }

  override onRefresh(): void {
    const { fight, isMirrored } = this.data;
    const [attackerSign, defenderSign] = resultSigns(fight.battleResult);
    const sides = [
      { roleId: fight.attackerId, sign: attackerSign, hp: fight.attackerHp },
      { roleId: fight.defenderId, sign: defenderSign, hp: fight.defenderHp },
    ];
    // Swaps whole sides, so sign and health stay with their fighter. Without it the attacker is on
    // the left.
    if (isMirrored) sides.reverse();
    for (const [i, { roleId, sign, hp }] of sides.entries()) {
      // The player may be unknown. The texts are emptied then, while the head still gets the role
      // id.
      const base = GuildWarModule.Ins.getPlayer(roleId);
      this.heads[i]!.data = { roleId, base };
      this.names[i]!.string = base?.name ?? '';
      this.servers[i]!.string = base ? `【${base.serverName}】` : '';
      this.powers[i]!.string = base ? `战力值：${NumFormat.formatNum(base.power)}` : '';
      this.signs[i]!.source = sign;
      this.bars[i]!.node.active = fight.showHp > 0;
      // Health comes in percent, the bar wants a share: 45 becomes 0.45.
      this.bars[i]!.progress = hp / 100;
    }
    this.date_lb.string = TimeMgr.Ins.formatDateTime(fight.time);
  }
}
