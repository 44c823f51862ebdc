import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { MiniGameKind } from '../../data/MiniGameKind';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { PlayerBrief } from '../../net/records/PlayerBrief';
import { RoleModule } from '../../player/RoleModule';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { MiniGameModule } from './MiniGameModule';
import { type MiniGameRankData, MiniGameRankItem } from './MiniGameRankItem';
import type { MiniGameRankEntry } from './MiniGameRecordMsg';
import { MiniGameRecordProxy } from './MiniGameRecordProxy';

interface Level {
  kind: MiniGameKind;
  level: number;
}

/** Who has passed a level the quickest. */
@RegisterClass('MiniGameRankPopup')
export class MiniGameRankPopup extends PopupView<Level> {
  private readonly levelLb = this.c('levelLb', GameLabel);
  private readonly list = this.c('list', ScrollListView<MiniGameRankItem>);
  private readonly own = this.c('own', MiniGameRankItem);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  override onOpen(): void {
    this.list.items = [];
  }

  /** The ranking of another level may come late. */
  override refresh(level: Level = this.args): void {
    this.levelLb.string = `第${level.level}关`;
    this.showOwn();
    MiniGameRecordProxy.Ins.getRank(level, entries => {
      if (this.args === level) this.showPlaces(entries);
    });
  }

  private showPlaces(entries: readonly MiniGameRankEntry[]): void {
    this.list.updateItems(entries.map(dataOf));
    this.showOwn(entries.find(({ info }) => info?.roleId === RoleModule.Ins.info?.roleId));
  }

  private showOwn(entry?: MiniGameRankEntry): void {
    const { kind, level } = this.args;
    const { info } = RoleModule.Ins;
    this.own.data = info && {
      rank: entry?.rankNo ?? 0,
      player: info,
      useTime: entry?.useTime ?? MiniGameModule.Ins.getRecordTime(kind, level),
    };
  }
}

function dataOf({ rankNo: rank, info, useTime }: MiniGameRankEntry): MiniGameRankData {
  return { rank, useTime, player: ProtoCodec.create(PlayerBrief, { ...info, name: info?.roleName }) };
}

sampleArgs(MiniGameRankPopup, () => ({ kind: MiniGameKind.Line, level: 1 }));
