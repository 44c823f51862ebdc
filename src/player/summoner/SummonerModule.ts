import { RiskModule } from '../../adventure/RiskModule';
import { RiskModuleEventType } from '../../adventure/RiskModuleEventType';
import { BagModule } from '../../bag/BagModule';
import { BagModuleEventType } from '../../bag/BagModuleEventType';
import { BaseManager } from '../../core/base/BaseManager';
import { RegisterClass } from '../../core/base/RegisterClass';
import { RegisterManager } from '../../core/base/RegisterManager';
import { single } from '../../core/base/single';
import { Dictionary } from '../../core/collections/Dictionary';
import { CurrencyType } from '../../core/enums/CurrencyType';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { RoleCounterStore } from '../../core/storage/RoleCounterStore';
import { UserCacheMgr } from '../../core/storage/UserCacheMgr';
import { FeatureId } from '../../data/FeatureId';
import { SkillTable } from '../../data/tables/SkillTable';
import { SummonerSkinTable } from '../../data/tables/SummonerSkinTable';
import { HeroModule } from '../../hero/HeroModule';
import { HeroModuleEventType } from '../../hero/HeroModuleEventType';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { SummonerInfo } from '../../net/records/Summoner';
import { slotOfSkill } from './EquippedSkills';
import { SkinModule } from './SkinModule';
import { SummonerModuleEventType } from './SummonerModuleEventType';
import { SummonerProxy } from './SummonerProxy';
import { SummonerRankRules } from './SummonerRankRules';
import { SummonerSkillKey } from './SummonerSkillKey';
import { linkSummonerDots, refreshRankDot, refreshSummonerDots } from './summonerDots';
import { SLOT_COUNT } from './summonerRules';
import { SummonerSkillTable } from './summonerTables';

/** What the player had of skins when they last looked. */
export const SEEN_SKINS = 'SummonerSkinSeen';

/** The player's own figure. It announces `SummonerModuleEventType`; its rules stand in `SummonerRankRules`. */
@RegisterManager
@RegisterClass('SummonerModule')
export class SummonerModule extends BaseManager {
  static get Ins() {
    return single(SummonerModule);
  }

  readonly slotCount = SLOT_COUNT;
  /** The equipped skills, by slot. */
  readonly slotSkillCodes = new Dictionary<number, number>();
  /** Shown as what a tap on an enemy does. */
  attack = 0;
  /** All skins that the player has, as the last look for new ones found them. */
  skinSignature = '';
  private _info?: SummonerInfo;

  override onLogin(): void {
    linkSummonerDots(this);
    this.listen(BagModule.Ins, BagModuleEventType.Update, refreshSummonerDots);
    this.listen(RoleCounterStore.Ins, CurrencyType.Gold, refreshSummonerDots);
    this.listen(HeroModule.Ins, HeroModuleEventType.HeroesChanged, refreshRankDot);
    if (!areSkillsOpen()) this.listen(RiskModule.Ins, RiskModuleEventType.StageChanged, this.askWhenOpen);
  }

  override onLogout(): void {
    this._info = undefined;
    this.attack = 0;
    this.skinSignature = '';
    this.slotSkillCodes.clear();
  }

  /** The server gives the first skills when they open. */
  private askWhenOpen(): void {
    if (!areSkillsOpen()) return;
    RiskModule.Ins.off(RiskModuleEventType.StageChanged, this.askWhenOpen, this);
    SummonerProxy.Ins.requestInfo();
  }

  /** Nothing before the login. */
  get info(): SummonerInfo | undefined {
    return this._info;
  }

  get level(): number {
    return this._info?.level ?? 0;
  }

  /** By slot, the step that has brought the skill. */
  get slotSkills(): Dictionary<number, number> {
    return this._info?.slotSkills ?? new Dictionary();
  }

  setInfo(info: SummonerInfo | undefined): void {
    this._info = info;
    this.attack = Number(info?.attack ?? 0);
    this.emit(SummonerModuleEventType.InfoChanged);
    this.rebuildSlots();
    this.emit(SummonerModuleEventType.SkillsChanged);
    refreshSummonerDots();
  }

  /** For whoever announces the change in another way. */
  setInfoQuiet(info: SummonerInfo | undefined): void {
    this._info = info;
  }

  // ---------------------------------------------------------------- skills

  /** 0 for a skill that isn't equipped. */
  slotOfSkill(skillCode: number): number {
    return slotOfSkill(this.slotSkillCodes, skillCode);
  }

  private rebuildSlots(): void {
    this.slotSkillCodes.clear();
    this.slotSkills.foreach((slot, step) => this.slotSkillCodes.add(slot, SummonerRankRules.skillCodeOf(step)));
    this.upgradeSlotSkills();
  }

  /** Equipped skills are always at the best level that the player has learnt. */
  private upgradeSlotSkills(): void {
    if (!this.slotSkills.length) return;
    const best = SummonerRankRules.bestSkills(this._info!.skillStep);
    const upgraded = this.slotSkills.clone();
    let isBetter = false;
    this.slotSkillCodes.foreach((slot, code) => {
      const equipped = SkillTable.get(code);
      const { step, skill } = best.get(equipped?.subType ?? 0) ?? {};
      if (!step || skill!.level <= equipped!.level) return;
      upgraded.put(slot, step.code);
      isBetter = true;
    });
    if (isBetter) SummonerProxy.Ins.setSlots({ slotSkills: upgraded }, [{ source: SummonerSkillKey.AutoUpgrade }]);
  }

  // ---------------------------------------------------------------- red dots

  /** Another level or rank: nothing is missing for it. */
  canTrain(): boolean {
    if (!this._info) return false;
    const { level, grade } = this._info;
    const { needAdvance, rankUpCost, levelCapOfRank, reachableLevel, levelCost } = SummonerRankRules;
    if (needAdvance()) return EntityFactory.Ins.checkCost(rankUpCost(grade));
    return (
      level < reachableLevel(levelCapOfRank(grade)).reachLevel && EntityFactory.Ins.checkCost(levelCost(level + 1))
    );
  }

  /** Another step of its skills. */
  canUnlockSkill(): boolean {
    if (!this._info || !areSkillsOpen()) return false;
    const next = SummonerSkillTable.get(this._info.skillStep + 1);
    return next !== undefined && EntityFactory.Ins.checkCost(next.consume ?? []);
  }

  /** A skin has come since the player last looked at them. */
  hasNewSkin(): boolean {
    const skins = SummonerSkinTable.store.getValues().toArray();
    const signatureOf = (codes: readonly number[]) => codes.map(code => `_${code}`).join('');
    const owned = skins.map(({ code }) => code).filter(code => SkinModule.Ins.hasSkin(code));
    this.skinSignature = signatureOf(owned.sort((a, b) => a - b));
    const first = skins.find(({ defaultSkin }) => defaultSkin === 1);
    return (
      this.skinSignature !== (UserCacheMgr.Ins.getValue<string>(SEEN_SKINS) ?? signatureOf(first ? [first.code] : []))
    );
  }
}

const areSkillsOpen = () => FunctionOpenMgr.Ins.checkOpen(FeatureId.SummonerSkill, false).allow;
