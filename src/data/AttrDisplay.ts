import { AttrId } from './AttrId';

export interface AttrDisplayRow {
  name: string;
  icon: string;
  icon2: string;
  icon3: string;
  icon4: string;
}

const rows: Record<number, AttrDisplayRow> = {};

/**
 * How attributes are shown, by attribute key: an `AttrId` plus 0 for a flat value, 500 or 600 for a percentage, and
 * 1000 more for the whole team. Keys without a row take their name from the attribute data table.
 */
export const AttrDisplay: Readonly<Record<number, AttrDisplayRow>> = rows;

const USUAL = [0, 500, 1000, 1500];
const WITH_SECOND_PERCENTAGE = [0, 500, 600, 1000, 1500, 1600];
const FLAT_AND_PERCENTAGE = [0, 500];
const PERCENTAGE = [500];

interface Options {
  offsets?: number[];
  teamName?: string;
  teamIcons?: string[];
}

function attr(id: AttrId, name: string, icons: string[], options: Options = {}): void {
  const { offsets = USUAL, teamName = `全体${name}`, teamIcons = icons } = options;
  for (const offset of offsets) {
    const team = offset >= 1000;
    const [icon = '', icon2 = '', icon3 = '', icon4 = ''] = (team ? teamIcons : icons).map(
      file => `shuzhi/attr/${file}`,
    );
    rows[id + offset] = { name: team ? teamName : name, icon, icon2, icon3, icon4 };
  }
}

const each = (file: string) => [file, `${file}_2`, `${file}_3`];
const same = (file: string) => [file, file, file];

attr(AttrId.Atk, '攻击', [...each('atk'), 'atk_4'], { offsets: WITH_SECOND_PERCENTAGE });
attr(AttrId.Life, '生命', [...each('life'), 'life_4'], { offsets: WITH_SECOND_PERCENTAGE });
attr(AttrId.Defence, '防御', each('defence'), { offsets: WITH_SECOND_PERCENTAGE });
attr(AttrId.Speed, '速度', each('speed'), { offsets: WITH_SECOND_PERCENTAGE });
attr(AttrId.Anger, '怒气', []);
attr(AttrId.Crit, '暴击率', each('crit'));
attr(AttrId.CritHurt, '暴击伤害', same('crit_hurt'), {
  teamIcons: ['crit_hurt', 'team_crit_hurt_2', 'team_crit_hurt_3'],
});
attr(AttrId.AntiCrit, '抗暴率', each('anti_crit'));
attr(AttrId.Hit, '命中率', each('hit'));
attr(AttrId.Miss, '闪避率', same('miss'), { teamIcons: each('team_miss') });
attr(AttrId.DmgUp, '增伤', same('damage_up'));
attr(AttrId.DmgDown, '免伤', same('damage_down'));
attr(AttrId.Precise, '精准率', each('precise'));
attr(AttrId.Parry, '格挡率', each('parry'));
attr(AttrId.ParryPower, '格挡强度', each('parry_power'));
attr(AttrId.AntiControl, '免控率', same('anti_control'));
attr(AttrId.ArmorBreak, '破甲', same('armor_break'), { teamIcons: each('team_armor_break') });
attr(AttrId.LifeSteal, '吸血', each('life_steal'));
attr(AttrId.HurtBack, '反伤', each('hurt_back'));
attr(AttrId.Crue, '治疗效果', each('cure'));
attr(AttrId.BeCrue, '被治疗效果', each('be_cure'));
attr(AttrId.SkillRatioUp, '技能系数加成', [], { teamName: '全体技能系数' });
attr(AttrId.SkillRatioTaken, '受伤技能系数', [], { teamName: '全体受伤系数' });
attr(AttrId.SkillDmgUp, '技能增伤', same('skill_damage_up'));
attr(AttrId.SkillDmgDown, '技能免伤', same('skill_damage_down'));
attr(AttrId.FinalDmgDown, '最终免伤', each('final_damage_down'), { offsets: FLAT_AND_PERCENTAGE });
attr(AttrId.ControlRate, '控制率', same('control'));
attr(AttrId.AntiArmorBreak, '破甲抵抗', same('anti_armor_break'), { teamIcons: each('team_anti_armor_break') });
attr(AttrId.AntiCritHurt, '暴伤抵抗', same('anti_crit_hurt'));
attr(AttrId.AntiBleed, '流血抵抗', ['anti_bleed']);
attr(AttrId.AntiBurn, '灼烧抵抗', ['anti_burn']);
attr(AttrId.AntiFreeze, '冰冻抵抗', ['anti_freeze']);
attr(AttrId.AntiStun, '眩晕抵抗', ['anti_stun']);
attr(AttrId.WarriorSkillGuard, '对战士技能免伤', [], { offsets: PERCENTAGE });
attr(AttrId.TankSkillGuard, '对坦克技能免伤', [], { offsets: PERCENTAGE });
attr(AttrId.AssassinSkillGuard, '对刺客技能免伤', [], { offsets: PERCENTAGE });
attr(AttrId.MageSkillGuard, '对法师技能免伤', [], { offsets: PERCENTAGE });
attr(AttrId.SupportSkillGuard, '对辅助技能免伤', [], { offsets: PERCENTAGE });
attr(AttrId.ShooterSkillGuard, '对射手技能免伤', [], { offsets: PERCENTAGE });
attr(AttrId.TeamFreeze, '全体冰冻', ['freeze'], { teamName: '全体冰冻' });
attr(AttrId.TeamStun, '全体眩晕', ['stun'], { teamName: '全体眩晕' });
