import { ProtoCodec } from '../../../net/message/ProtoCodec';
import { RoundRecord } from '../../../net/records/BattleData';
import type { BattleAgency } from '../../BattleAgency';
import type { BattleRes } from '../../BattleRes';
import { TorchEntityId } from '../../BattleViewEnum';

/** Writes down what happens in a battle that is computed here, as a server would send it, and passes it on. */
export class BattleNotes implements BattleAgency {
  readonly rounds: RoundRecord[] = [];
  private part: 'startResults' | 'actionResults' | 'endResults' = 'startResults';

  constructor(private readonly listener: BattleAgency) {}

  onRoundStart(round: number): void {
    this.rounds.push(ProtoCodec.create(RoundRecord, { round }));
    this.part = 'startResults';
    this.listener.onRoundStart(round);
  }

  onRoundEnd(round: number): void {
    this.part = 'endResults';
    this.listener.onRoundEnd(round);
  }

  onBattleEnd: BattleAgency['onBattleEnd'] = result => this.listener.onBattleEnd(result);
  onCmdResult: BattleAgency['onCmdResult'] = result => this.listener.onCmdResult(result);

  onResult(result: BattleRes): void {
    if (!result.pending) {
      // Before the first turn everything comes of hits.
      if (this.part === 'startResults') this.part = 'actionResults';
      this.note(result);
    }
    this.listener.onResult(result);
  }

  onTriggeredResult(result: BattleRes, extra?: unknown): void {
    this.note(result);
    this.listener.onTriggeredResult(result, extra);
  }

  private note({ record }: BattleRes): void {
    const round = this.rounds.at(-1);
    if (!round || !record) return;
    // Of a strike by the player's figure the result names nobody.
    const isStrike = !record.casterId && record.value < 0 && !record.buffValues?.length;
    (round[this.part] ??= []).push(isStrike ? { ...record, casterId: TorchEntityId } : record);
    round.resNum++;
  }
}
