import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { toast } from '../../core/open/toast';
import { field } from '../../engine/fields';
import type { NodeTouchEvent } from '../../engine/input/NodeTouchEvent';
import type { Vec2 } from '../../engine/math';
import type { LayoutListView } from '../../ui/list/LayoutListView';
import { UIMgr } from '../../ui/view/UIMgr';
import type { SkillSlotItem } from './SkillSlotItem';
import { SummonerModule } from './SummonerModule';
import { SummonerModuleEventType } from './SummonerModuleEventType';
import { type AskedBy, SummonerProxy } from './SummonerProxy';
import { SummonerRankRules } from './SummonerRankRules';
import { SummonerSkillKey } from './SummonerSkillKey';

/** Units that a finger moves before it takes the skill along. */
const DRAG = 10;

/**
 * The equipped skills of the player's own figure, in the order in which it casts them. A tap tells about a skill, or
 * leads to those for an empty slot. Dragged onto another slot, a skill changes places with what is there.
 */
@RegisterClass('SummonerSkillItem')
export class SummonerSkillItem extends BaseComponent {
  @field slots!: LayoutListView<SkillSlotItem>;
  /** The skill under the finger. */
  @field ghost!: SkillSlotItem;
  /** A tap selects the slot, and does nothing else. */
  @field selectMode = false;
  private _selectedPos = 0;
  /** Where the finger went down; 0 is beside the slots. */
  private touched = 0;

  /** 0 while there is none. */
  get selectedPos(): number {
    return this._selectedPos;
  }

  clearSelection(): void {
    this._selectedPos = 0;
    this.refresh();
  }

  refresh(): void {
    const { slotCount, slotSkillCodes } = SummonerModule.Ins;
    this.slots.items = Array.from({ length: slotCount }, (_, i) => {
      const pos = i + 1;
      return { pos, skillCode: slotSkillCodes.getByKey(pos) ?? 0, selected: pos === this._selectedPos };
    });
  }

  override onEnable(): void {
    super.onEnable();
    this.ghost.node.active = false;
    this.touched = 0;
    const { node } = this.slots;
    node.on('touch-start', this.onTouchStart, this);
    node.on('touch-move', this.onTouchMove, this);
    node.on('touch-end', this.onTouchEnd, this);
    node.on('touch-cancel', this.onTouchEnd, this);
    SummonerModule.Ins.on(SummonerModuleEventType.SkillsChanged, this.refresh, this);
    SummonerModule.Ins.on(SummonerModuleEventType.SlotsChanged, this.onSlotsChanged, this);
  }

  override onDisable(): void {
    super.onDisable();
    this.slots.node.offTarget(this);
    SummonerModule.Ins.off(SummonerModuleEventType.SkillsChanged, this.refresh, this);
    SummonerModule.Ins.off(SummonerModuleEventType.SlotsChanged, this.onSlotsChanged, this);
  }

  // ---------------------------------------------------------------- touches

  /** Without a skill there is nothing to do here. */
  private onTouchStart({ location }: NodeTouchEvent): void {
    this.touched = SummonerRankRules.hasUnlockedSkill() ? this.slotAt(location) : 0;
  }

  private onTouchMove({ location, startLocation }: NodeTouchEvent): void {
    const { node } = this.ghost;
    const skillCode = this.skillAt(this.touched);
    if (!skillCode || (!node.active && location.distance(startLocation) <= DRAG)) return;
    if (!node.active) this.ghost.data = { pos: this.touched, skillCode, selected: false };
    node.active = true;
    node.position = node.parent!.toLocal(location);
  }

  private onTouchEnd({ type, location, startLocation }: NodeTouchEvent): void {
    const { touched, ghost } = this;
    this.touched = 0;
    if (ghost.node.active) this.swap(touched, this.slotAt(location));
    else if (touched && type === 'touch-end' && location.distance(startLocation) <= DRAG) this.onTap(touched);
    ghost.node.active = false;
  }

  private onTap(slot: number): void {
    if (this.selectMode) {
      this._selectedPos = slot;
      this.refresh();
    } else if (this.skillAt(slot)) {
      const id = SummonerModule.Ins.slotSkills.getByKey(slot);
      UIMgr.Ins.open('SummonerSkillPopup', ViewLayerType.Window, { id });
    } else UIMgr.Ins.open('SkillEquipPopup', ViewLayerType.Window);
  }

  private swap(from: number, to: number): void {
    if (!to || to === from) return;
    const slotSkills = SummonerModule.Ins.slotSkills.clone();
    const [moved, replaced] = [slotSkills.getByKey(from), slotSkills.getByKey(to)];
    if (moved) slotSkills.put(to, moved);
    if (replaced) slotSkills.put(from, replaced);
    else slotSkills.remove(from);
    SummonerProxy.Ins.setSlots({ slotSkills }, [{ source: this.swapKey }]);
  }

  /** Only who has asked tells the player that it is done. */
  private get swapKey(): string {
    return SummonerSkillKey.Swap + this.node.uuid;
  }

  private onSlotsChanged(_: SummonerModule, [, by]: [answer: object, by: AskedBy]): void {
    if (by.source === this.swapKey) toast.show('施法顺序已更换');
  }

  private skillAt(slot: number): number {
    return SummonerModule.Ins.slotSkillCodes.getByKey(slot) ?? 0;
  }

  /** 0 beside the slots. */
  private slotAt(location: Vec2): number {
    const cells = this.slots.content!.node.children;
    return cells.findIndex(cell => cell.worldRect().contains(location)) + 1;
  }
}
