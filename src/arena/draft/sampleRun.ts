import { sampleAct } from '../../activity/view/sampleAct';
import { TimeMgr } from '../../core/time/TimeMgr';
import { AttrId } from '../../data/AttrId';
import { HeroTable } from '../../hero/HeroTable';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { AbattoirHeroLevelTable, draftLevel } from './AbattoirHeroLevelTable';
import { AbattoirModule } from './AbattoirModule';
import { SInfo } from './AbattoirMsg';
import { sampleDraft } from './draftRules';

interface Sample {
  wins?: number;
  losses?: number;
  /** Heroes who are offered, and how many of them the player takes. */
  offers?: number;
  num?: number;
  refreshTimes?: number;
  hasEnemy?: boolean;
}

/** A run of the draft arena for the preview. */
export function sampleRun({ offers = 0, hasEnemy = false, ...run }: Sample = {}): undefined {
  sampleAct(AbattoirModule.Ins.activityId, sampleDraft, {});
  const codes = AbattoirHeroLevelTable.store.getKeys().map(Number);
  const { wins = 0, losses = 0, num = 0, refreshTimes = 0 } = run;
  const pick = { candidates: codes.slice(-offers || codes.length), num, refreshTimes };
  const deck = (first: number, name: string) => ({
    player: { roleId: 7, name },
    heroes: codes.slice(first, first + 7).map((code, i) => sampleCard(code, i < 5 ? i + 1 : 0)),
    skillSlots: { 1: 1, 2: 3, 3: 6 },
  });
  const info = {
    season: { tickets: 1, buyTimes: 1, bestStreak: 4, score: 1285 },
    run: { wins, losses, streak: wins, pick, matchDt: hasEnemy ? TimeMgr.Ins.serverTime() : 0 },
    deck: deck(0, ''),
    enemyDeck: hasEnemy ? deck(9, '剑心无痕') : undefined,
  };
  AbattoirModule.Ins.applyInfo(ProtoCodec.decode(SInfo, ProtoCodec.encode(info, SInfo).finish()));
}

function sampleCard(code: number, pos: number) {
  const { baseAttrs = [], attrGrowth = [], skill1, skill2 } = HeroTable.get(code) ?? {};
  const attrs = Object.fromEntries(
    baseAttrs.map(([id, value], i) => [id, value + attrGrowth[i]![1] * draftLevel(code)]),
  );
  const skills = [skill1, skill2].map(skill => ({ code: skill }));
  return { uuid: `${code}`, code, pos, skills, power: (attrs[AttrId.Life] ?? 0) / 60, attrs: JSON.stringify(attrs) };
}
