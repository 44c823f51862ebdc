import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ResPath } from '../../core/res/ResPath';
import { EntityType } from '../../data/EntityType';
import type { Label } from '../../engine/components/Label';
import type { RichText } from '../../engine/components/RichText';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { stopTweens } from '../../engine/tween';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import { needMarkup } from '../../ui/common/item/needMarkup';
import { BaseItem } from '../../ui/list/BaseItem';
import { UIMgr } from '../../ui/view/UIMgr';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import { NodeUtil } from '../../ui/widgets/NodeUtil';
import type { ScaleButton } from '../../ui/widgets/ScaleButton';
import { RuneModule } from './RuneModule';
import { heldColors } from './runeMaterials';
import { RuneComposeInputType, type RuneInput } from './runeTables';
import { colorPicture } from './runeTabs';

export interface RuneMaterial {
  /** What the recipe asks for in this place; nothing before the player has chosen one. */
  input?: RuneInput;
  /** The rune that it gets, or 0. */
  code: number;
  /** How many of them the places before this one take. */
  taken: number;
  /** The player wants another one. */
  choose(): void;
}

const frames = { enough: ResPath.uiPath('common/rim_2'), few: ResPath.uiPath('common/rim_6') } as const;

/** One of the three materials for a rune. */
@RegisterClass('RuneCombineItem')
export class RuneCombineItem extends BaseItem<RuneMaterial> {
  @field button!: ScaleButton;
  /** Around the rune: whether there are enough. */
  @field frame!: GameSprite;
  @field icon!: ItemIcon;
  @field nameLabel!: Label;
  @field numRich!: RichText;
  /** The colour of the rune that is to be chosen. */
  @field colorIcon!: GameSprite;
  @field addMark!: Node;
  /** Another one can be chosen. */
  @field changeMark!: Node;

  override onRefresh(): void {
    const { input, code, taken } = this.data;
    const [type, [kind, , need]] = input ?? [0, [0, 0, 0]];
    const isChoice = type === RuneComposeInputType.KindLevel;
    const held = Math.max(0, RuneModule.Ins.freeCount(code) - taken);
    this.frame.source = code ? frames[held >= need ? 'enough' : 'few'] : '';
    this.icon.data = code ? { kind: EntityType.Rune, code } : undefined;
    this.nameLabel.string = this.icon.loader?.name ?? '';
    this.numRich.string = code ? needMarkup(held, need, { showHave: true }, heldColors) : '';
    this.changeMark.active = isChoice && code > 0;
    this.showAdd(isChoice && !code, kind);
  }

  private showAdd(isWanted: boolean, kind: number): void {
    stopTweens(this.addMark);
    this.addMark.opacity = 255;
    this.addMark.active = isWanted;
    this.colorIcon.node.active = isWanted;
    if (!isWanted) return;
    this.colorIcon.source = colorPicture(kind);
    NodeUtil.blink(this.addMark, 1).start();
  }

  override onEnable(): void {
    super.onEnable();
    this.listen(this.button, TouchEventType.Click, this.onTap);
  }

  private onTap(): void {
    const { input, code, choose } = this.data;
    if (input?.[0] === RuneComposeInputType.KindLevel) choose();
    else if (input) UIMgr.Ins.open('RuneTipPopup', ViewLayerType.Window, { code });
  }
}
