import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import type { ScaleButton } from '../../ui/widgets/ScaleButton';
import { GuildModule } from '../GuildModule';
import { GuildModuleEventType } from '../GuildModuleEventType';
import { flagPicture } from '../guildLook';
import { type GuildFlagBgRow, GuildFlagBgTable, type GuildFlagIconRow, GuildFlagIconTable } from '../guildTables';

/** A piece of a banner: its row is either an emblem's or a cloth's. */
export interface GuildFlagItemData {
  iconRow?: GuildFlagIconRow;
  bgRow?: GuildFlagBgRow;
  /** Its place among the others of its kind. */
  index: number;
  selected: boolean;
}

/** A tap chooses it: `GuildModule` announces `FlagBgSelected` or `FlagIconSelected` with its data. */
@RegisterClass('GuildFlagItem')
export class GuildFlagItem extends BaseItem<GuildFlagItemData> {
  @field picture!: GameSprite;
  @field nameLb!: GameLabel;
  @field frame!: Node;
  @field button!: ScaleButton;

  get select(): boolean {
    return this.data?.selected ?? false;
  }

  set select(selected: boolean) {
    if (!this.data) return;
    this.data.selected = selected;
    this.frame.active = selected;
  }

  override onRefresh(): void {
    const { iconRow, bgRow, selected } = this.data;
    this.picture.source = flagPicture(iconRow?.flagIcon ?? bgRow?.flagBg ?? '');
    this.nameLb.string = iconRow?.iconName ?? bgRow?.bgName ?? '';
    this.frame.active = selected;
  }

  override onEnable(): void {
    super.onEnable();
    this.listen(this.button, TouchEventType.Click, this.onTap);
  }

  private onTap(): void {
    if (this.select) return;
    this.select = true;
    const { FlagIconSelected, FlagBgSelected } = GuildModuleEventType;
    GuildModule.Ins.emit(this.data.iconRow ? FlagIconSelected : FlagBgSelected, this.data);
  }
}

const byId = (a: { id: number }, b: { id: number }) => a.id - b.id;

export const allCloths = (): GuildFlagItemData[] => {
  const rows = GuildFlagBgTable.store.getValues().toArray().sort(byId);
  return rows.map((bgRow, index) => ({ bgRow, index, selected: false }));
};

export const allEmblems = (): GuildFlagItemData[] => {
  const rows = GuildFlagIconTable.store.getValues().toArray().sort(byId);
  return rows.map((iconRow, index) => ({ iconRow, index, selected: false }));
};
