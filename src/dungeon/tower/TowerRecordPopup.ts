import { BattleRecord } from '../../battle/BattleRecord';
import type { StatsRow } from '../../battle/view/result/statsRows';
import { sampleBattle } from '../../battle/view/sampleBattle';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { HeroInfoPopup } from '../../hero/info/HeroInfoPopup';
import type { RankEntry } from '../../net/records/RankEntry';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import type { RankItem } from '../../ui/common/rank/RankItem';
import { RewardStrip } from '../../ui/common/rank/RewardStrip';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { DemonTowerModule } from './DemonTowerModule';
import type { Tower } from './Tower';
import type { TowerModule } from './TowerModule';
import type { PassRecord } from './towerRecords';
import type { TowerFloorRow } from './towerTables';

interface Args {
  module: TowerModule;
  tower: Tower;
  row: TowerFloorRow;
}

const playerOf = ({ battle }: PassRecord) => battle?.teams?.[0]?.roleInfo;
const powerOf = (record: PassRecord) => Number(playerOf(record)?.power ?? 0);

/** Who has passed a floor, and how; and what it gives. */
@RegisterClass('TowerRecordPopup')
export class TowerRecordPopup extends PopupView<Args> {
  private readonly list = this.c('list', ScrollListView<RankItem>);
  private readonly rewards = this.c('rewards', RewardStrip);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override onOpen({ row }: Args): void {
    this.list.items = [];
    this.rewards.things = row.floorReward?.entites;
  }

  override refresh(): void {
    const { args } = this;
    const { module, tower, row } = args;
    module.requestRecords(tower, row.id, records => {
      if (this.args === args) this.showRecords(records);
    });
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  /** The weakest first, or who was the first. */
  private showRecords(records: readonly PassRecord[]): void {
    const { recordsByTime = false } = this.args.module.rules;
    const timeOf = ({ time }: PassRecord) => (recordsByTime ? Number(time) : 0);
    const sorted = records.toSorted((a, b) => timeOf(a) - timeOf(b) || powerOf(a) - powerOf(b));
    this.list.items = sorted.map((record, i) => ({
      entry: { rank: i + 1, key: powerOf(record), playerBaseInfo: playerOf(record) } as RankEntry,
      keyString: '战力',
      showCheckFunc: () => showStats(record),
    }));
  }
}

/** A tap on a hero of the one who has passed the floor tells what it wore. */
function showStats({ battle, heroes = [], equips = [], runes = [], artifacts = [] }: PassRecord): void {
  UIMgr.Ins.open('BattleStatsPopup', ViewLayerType.Window, {
    record: new BattleRecord(battle ?? {}),
    onRow({ teams: [team] }: BattleRecord, { entityId, code }: StatsRow) {
      const hero = heroes.find(each => each.code === code);
      if (!hero || !team?.units?.some(unit => unit.entityId === entityId)) return;
      const own = <Thing extends { heroUuid: string }>(things: readonly Thing[]) =>
        things.filter(({ heroUuid }) => heroUuid === hero.uuid);
      const gear = { equipList: own(equips), runeList: own(runes), heroArtifactList: own(artifacts) };
      UIMgr.Ins.open(HeroInfoPopup, ViewLayerType.Window, { hero, ...gear });
    },
  });
}

sampleArgs(TowerRecordPopup, () => {
  const { battleResult, battleType, entityResults, teams = [] } = sampleBattle({});
  const records = ['云中客', '青衫剑客', '白眉道人', '南山樵夫'].map((name, i) => {
    const roleInfo = { name, level: 30, power: 123_456 * (i + 1), avatar: `hero/head_${1001 + i}`, serverNo: 1 };
    return { battle: { battleResult, battleType, entityResults, teams: [{ ...teams[0], roleInfo }, teams[1]] } };
  });
  const module = Object.create(DemonTowerModule.Ins, {
    requestRecords: { value: (...[, , done]: Parameters<TowerModule['requestRecords']>) => done(records as never) },
  });
  const { tower } = DemonTowerModule.Ins;
  return { module, tower, row: tower.row(8)! };
});
