import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { EntityType } from '../../data/EntityType';
import { RomanNumeral } from '../../data/GameConst';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { BaseItem } from '../../ui/list/BaseItem';
import { UIMgr } from '../../ui/view/UIMgr';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import { NodeUtil } from '../../ui/widgets/NodeUtil';
import type { ScaleButton } from '../../ui/widgets/ScaleButton';
import type { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import type { RuneEntity } from './RuneEntity';
import { RuneModule } from './RuneModule';
import { RuneType } from './RuneType';
import { isSlotOpen, nextSlotStage, type RuneSlot } from './runeSlots';
import { RuneSlotTable } from './runeTables';
import { colorPicture } from './runeTabs';

/** One place for a rune: what a hero wears there, or whether it could wear something. */
@RegisterClass('RuneBaseItem')
export class RuneBaseItem extends BaseItem<RuneSlot> {
  @field button!: ScaleButton;
  @field socket!: GameSprite;
  @field runeIcon!: GameSprite;
  @field runeEffect!: SpinePlayer;
  @field runeLevel!: Label;
  @field addIcon!: Node;
  @field lockIcon!: Node;
  @field lockLb!: Label;
  @field redPoint!: Node;
  @field choose!: Node;

  /** 255 marks it as the one that the player looks at, 0 doesn't. */
  setChoose(opacity: number): void {
    this.choose.opacity = opacity;
  }

  override onRefresh(): void {
    const { runeData, pos, isMyself, teamId } = this.data;
    const thing = runeData && { kind: EntityType.Rune, code: runeData.code, originData: runeData };
    const entity = thing && (EntityFactory.Ins.create(thing) as RuneEntity);
    const isOpen = isMyself && isSlotOpen(pos);
    this.socket.source = colorPicture(RuneSlotTable.get(pos)?.kind ?? 0);
    this.runeIcon.node.active = runeData !== null;
    this.runeIcon.source = entity?.icon ?? '';
    this.runeEffect.source = entity?.spine ?? '';
    if (entity?.spine) this.runeEffect.play('idle', true);
    this.runeLevel.string = (entity && !entity.spine && RomanNumeral[entity.level]) || '';
    this.addIcon.active = !runeData && isOpen;
    this.redPoint.active = !runeData && isOpen && !teamId && RuneModule.Ins.hasRuneForSlot(pos);
    this.lockIcon.active = !runeData && !isOpen;
    const stage = RuneSlotTable.get(pos)?.unlockStage ?? 0;
    const isNext = this.lockIcon.active && isMyself && stage <= nextSlotStage();
    this.lockLb.string = isNext ? `${stage}关` : '';
    NodeUtil.setGrey(this.node, this.lockIcon.active && !isNext);
  }

  override onEnable(): void {
    super.onEnable();
    this.listen(this.button, TouchEventType.Click, this.onTap);
  }

  private onTap(): void {
    const { runeData, pos, heroUuid, isMyself, teamId } = this.data;
    if (!this.lockIcon.active) {
      this.setChoose(runeData ? 255 : 0);
      RuneModule.Ins.emit(RuneType.SlotSelect, this.data);
    }
    if (runeData || !isMyself) return;
    if (this.lockIcon.active) toast.show(`通关第${RuneSlotTable.get(pos)?.unlockStage}关解锁`);
    else openRuneChoice({ runeData, pos, heroUuid, teamId });
  }
}

/** The player chooses what is worn in that slot: always, or in a line-up. */
export function openRuneChoice({ runeData, pos, heroUuid, teamId }: Omit<RuneSlot, 'isMyself'>): void {
  if (teamId) UIMgr.Ins.open('LineupRunePopup', ViewLayerType.Window, { runeData, pos, heroUuid, teamId });
  else UIMgr.Ins.open('RuneListPopup', ViewLayerType.Window, { runeData, pos, heroUUid: heroUuid });
}
