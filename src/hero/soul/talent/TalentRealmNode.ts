import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { SkillTable } from '../../../data/tables/SkillTable';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { SkillTipPopup } from '../../../ui/common/skill/SkillTipPopup';
import { UIMgr } from '../../../ui/view/UIMgr';
import { NodeUtil } from '../../../ui/widgets/NodeUtil';
import { TalentLook, type TalentOption } from './TalentOption';
import { RealmState, type TalentRealm } from './talentRealms';

interface RealmDisplay {
  /** Both skills shine, as if they were chosen. */
  isPreview: boolean;
  choose(talent: number): void;
}

/** A realm between its two skills. */
@RegisterClass('TalentRealmNode')
export class TalentRealmNode extends BaseComponent {
  @field medal!: Node;
  @field lock!: Node;
  @field options: TalentOption[] = [];

  /** A skill that our tables don't know leaves everything as it is. */
  show({ state, chosen, options }: TalentRealm, { isPreview, choose }: RealmDisplay): void {
    const rows = options.map(id => SkillTable.get(id));
    if (!rows[0] || !rows[1]) return;
    this.lock.active = state === RealmState.Locked && !isPreview;
    NodeUtil.setGrey(this.medal, state === RealmState.Locked);
    this.options.forEach((option, i) => {
      const look = isPreview ? TalentLook.Chosen : lookOf(state, options[i] === chosen);
      option.show(rows[i]!, look);
      option.onTap = () => tell(option, { code: options[i], showBtn: state === RealmState.Open, btnCb: choose });
    });
  }

  playChoice(talent: number, { options }: TalentRealm, onEnd: () => void): void {
    this.options[options[0] === talent ? 0 : 1]!.playChoice(onEnd);
  }
}

function lookOf(state: RealmState, isChosen: boolean): TalentLook {
  if (state === RealmState.Locked) return TalentLook.Lock;
  if (state === RealmState.Open) return TalentLook.Choosable;
  return isChosen ? TalentLook.Chosen : TalentLook.NotChosen;
}

function tell({ button: { node } }: TalentOption, args: Partial<SkillTipPopup['args']>): void {
  const { x, y } = node.toWorld();
  const { width, height } = node;
  UIMgr.Ins.open(SkillTipPopup, ViewLayerType.Window, { ...args, posInfo: { x, y, width, height } });
}
