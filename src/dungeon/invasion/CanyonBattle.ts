import type { BattleRecord } from '../../battle/BattleRecord';
import { AppearKind, EntityKind, FieldMode, GuideHeroEntityId, PerformerExitType } from '../../battle/BattleViewEnum';
import { BattleModule } from '../../battle/view/BattleModule';
import { BattleSceneMgr } from '../../battle/view/BattleSceneMgr';
import { makeViewData } from '../../battle/view/makeViewData';
import { ResPath } from '../../core/res/ResPath';
import { AttrId } from '../../data/AttrId';
import { BattleResult } from '../../data/BattleEnum';
import { BattleType } from '../../data/BattleType';
import { RoleModule } from '../../player/RoleModule';
import { Side } from '../../ui/clips/Side';
import { UIMgr } from '../../ui/view/UIMgr';
import type { CanyonModule } from './CanyonModule';
import { CanyonModuleEventType } from './CanyonModuleEventType';
import { CanyonProxy } from './CanyonProxy';
import { CanyonTable } from './CanyonTable';

const { Canyon } = BattleType;

/** In `HeroTable`. Out of sight, it falls at the end of a defeat, for as long as the player should see the field. */
const STAND_IN = 42009999;

/** The waves' battles. The server fights them and sends the next one after each report. */
export class CanyonBattle {
  /** The next one is the first that the player sees of this run. */
  isFirst = true;

  constructor(private readonly canyon: CanyonModule) {}

  start(): void {
    BattleModule.Ins.setBattleConfig(Canyon, {
      name: '妖邪入侵',
      ctrlArg: ResPath.prefabPath('CanyonField'),
      jumpFun: () => this.canyon.open(),
      onOpen: () => this.onOpen(),
      onClose() {},
      onEnd: uuid => this.onEnd(uuid),
    });
    BattleSceneMgr.Ins.on(Canyon, this.onArrived, this);
  }

  stop(): void {
    BattleSceneMgr.Ins.off(Canyon, this.onArrived, this);
    this.isFirst = true;
  }

  get isThere(): boolean {
    return BattleModule.Ins.getScene(Canyon)?.hasBattles ?? false;
  }

  // ---------------------------------------------------------------- showing

  private onArrived(_scenes: BattleSceneMgr, [uuid]: [string]): void {
    const record = BattleModule.Ins.getBattle(uuid);
    if (!record) return;
    this.dress(record);
    BattleSceneMgr.Ins.open(Canyon);
  }

  private dress(record: BattleRecord): void {
    const { maxRound, monsters } = CanyonTable.get(this.canyon.wave) ?? {};
    const isLost = record.battleResult === BattleResult.Lose;
    const standIn = makeStandIn();
    if (maxRound) record.maxRound = maxRound;
    record.fieldMode = FieldMode.Canyon;
    record.extraUnits = standIn ? [standIn] : [];
    record.argsId = BattleModule.Ins.putStartArgs({
      appearKind: this.isFirst ? AppearKind.MarchIn : AppearKind.RightAppear,
      bannerName: monsters?.length === 1 ? 'banner_boss' : '',
      args: { delay: -0.5, ext: isLost ? { entityId: GuideHeroEntityId } : {} },
    });
    this.isFirst = false;
  }

  /** While the player is elsewhere, it goes on unseen. */
  private onOpen(): void {
    if (UIMgr.Ins.isOpen('CanyonWaveView')) this.canyon.emit(CanyonModuleEventType.BattleOpened);
    else BattleSceneMgr.Ins.playUnseen(Canyon);
  }

  // ---------------------------------------------------------------- reporting

  private onEnd(uuid: string): boolean {
    const battle = BattleModule.Ins.getBattle(uuid);
    const { info, isRestDay } = this.canyon;
    if (!battle || info?.runEnded || isRestDay) return false;
    const isLost = battle.battleResult === BattleResult.Lose;
    CanyonProxy.Ins.battleEnd(() => {
      if (isLost || this.canyon.isOver) this.canyon.finishRun();
    });
    return false;
  }
}

function makeStandIn() {
  const unit = makeViewData({
    battleType: Canyon,
    fieldMode: FieldMode.Canyon,
    side: Side.Left,
    code: STAND_IN,
    roleId: RoleModule.Ins.info?.roleId ?? 0,
    entityId: GuideHeroEntityId,
    entityKind: EntityKind.HERO,
    attrs: {
      [AttrId.Atk]: 0,
      [AttrId.Life]: 1000,
      [AttrId.Defence]: 1000,
      [AttrId.Anger]: 50,
      [AttrId.Speed]: 0,
    },
  });
  return unit && Object.assign(unit, { exitWay: PerformerExitType.Fade });
}
