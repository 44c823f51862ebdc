import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { ResPath } from '../../../core/res/ResPath';
import type { SkillRow } from '../../../data/tables/SkillTable';
import { Color } from '../../../engine/Color';
import type { Label } from '../../../engine/components/Label';
import type { LabelOutline } from '../../../engine/components/LabelOutline';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { stopTweens, tween } from '../../../engine/tween';
import type { GameSprite } from '../../../ui/widgets/GameSprite';
import { NodeUtil } from '../../../ui/widgets/NodeUtil';
import type { ScaleButton } from '../../../ui/widgets/ScaleButton';
import type { SpinePlayer } from '../../../ui/widgets/SpinePlayer';

export enum TalentLook {
  None = 0,
  Choosable = 1,
  Chosen = 2,
  Lock = 3,
  NotChosen = 4,
}

const bright = { name: Color.fromHex('#BFFFFB'), edge: Color.fromHex('#12304a') };
const dim = { name: Color.fromHex('#2E5987'), edge: Color.fromHex('#a9cdea') };
/** Seconds in which the line reaches the skill. */
const LINE_TIME = 0.4;

/** One of the two skills of a realm, with the line that leads to it. */
@RegisterClass('TalentOption')
export class TalentOption extends BaseComponent {
  @field button!: ScaleButton;
  @field frame!: GameSprite;
  @field icon!: GameSprite;
  @field nameLabel!: Label;
  @field nameEdge!: LabelOutline;
  @field lock!: Node;
  /** Around the skill. */
  @field glow!: SpinePlayer;
  /** From the realm to the skill. */
  @field line!: Node;
  /** Plays when the skill is chosen. */
  @field burst!: SpinePlayer;
  onTap?: () => void;
  private look = TalentLook.None;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.button, TouchEventType.Click, () => this.onTap?.());
  }

  override onDisable(): void {
    super.onDisable();
    this.burst.setCompletionListener(undefined);
    stopTweens(this.line);
    this.line.scaleX = 1;
  }

  show({ name, icon }: SkillRow, look: TalentLook): void {
    this.icon.source = ResPath.iconPath(icon);
    this.nameLabel.string = name;
    if (look === this.look) return;
    this.look = look;
    const isBright = look === TalentLook.Choosable || look === TalentLook.Chosen;
    const isChosen = look === TalentLook.Chosen;
    this.frame.source = ResPath.uiPath(`skill/skill_frame_${isChosen ? 'awakened' : 'passive'}`);
    this.lock.active = look === TalentLook.Lock;
    const colors = isBright ? bright : dim;
    this.nameLabel.node.color = colors.name;
    this.nameEdge.color = colors.edge;
    NodeUtil.setGrey(this.icon.node, !isBright);
    this.glow.node.active = isBright;
    this.glow.play(isChosen ? 'idle2' : 'idle', true);
    this.line.active = isChosen;
  }

  /** The line reaches the skill, and then the skill shines. */
  playChoice(onEnd: () => void): void {
    this.line.active = true;
    this.line.scaleX = 0;
    const shine = () => this.burst.playOnce('idle', onEnd);
    tween(this.line).to(LINE_TIME, { scaleX: 1 }).call(shine).start();
  }
}
