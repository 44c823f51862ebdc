import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { TimeMgr } from '../../core/time/TimeMgr';
import { BtnColor } from '../../data/BtnColor';
import { RoleModule } from '../../player/RoleModule';
import { RoleModuleEventType } from '../../player/RoleModuleEventType';
import type { RelationQueryR } from '../../player/RoleMsg';
import { RoleProxy } from '../../player/RoleProxy';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import type { CandidateRow, FriendPetArrestItem } from './FriendPetArrestItem';
import { FriendPetModule } from './FriendPetModule';
import { FriendPetModuleEventType as EventType } from './FriendPetModuleEventType';
import { FriendPetProxy } from './FriendPetProxy';
import { identityOf, PetIdentity } from './PetIdentity';
import { sampleCandidates } from './sampleServants';

/** Seconds until the player may ask for others. */
const COOL_DOWN = 5;

type Relation = Pick<RelationQueryR, 'player' | 'relation'> & { roleId: number };

/** 收灵仆: whom the player could catch. */
@RegisterClass('FriendPetArrestPopup')
export class FriendPetArrestPopup extends PopupView {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly refreshBtn = this.c('refreshBtn', ColorBtn);
  private readonly arrestTime = this.c('arrestTime', GameLabel);
  private readonly list = this.c('content', ScrollListView<FriendPetArrestItem>);
  private rows: readonly CandidateRow[] = [];
  /** The window has asked by itself, so the player may still ask once at any time. */
  private autoFetched = false;

  protected override onShow(): void {
    const servants = FriendPetModule.Ins;
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.refreshBtn, TouchEventType.Click, this.onRefresh);
    this.listen(servants, EventType.CandidatesChanged, this.fill);
    this.listen(servants, EventType.RefreshDtChanged, this.showButton);
    this.listen(servants, EventType.PetsChanged, this.showFreeSlots);
    this.listen(RoleModule.Ins, RoleModuleEventType.RelationsAnswered, this.onRelations);
    this.listen(RoleModule.Ins, RoleModuleEventType.RelationAnswered, this.onRelation);
    this.everySecond(() => this.showButton());
    this.refresh();
  }

  override refresh(): void {
    if (!this.isShown) return;
    this.showFreeSlots();
    this.fill();
    this.autoFetched = !this.rows.length;
    if (this.autoFetched) FriendPetProxy.Ins.getCandidates();
    this.showButton();
  }

  private showFreeSlots(): void {
    const { slotCount, pets } = FriendPetModule.Ins;
    this.arrestTime.string = String(Math.max(0, slotCount - pets.length));
  }

  // ---------------------------------------------------------------- the candidates

  private fill(): void {
    const rows = FriendPetModule.Ins.candidates.flatMap(({ role: info, masterRole: masterInfo, petNum }) =>
      info ? { info, masterInfo, petNum, identity: identityOf(masterInfo, petNum) } : [],
    );
    this.rows = rows.sort(
      ({ info: a }, { info: b }) => b.offlineDt - a.offlineDt || b.power - a.power || b.stage - a.stage,
    );
    this.list.appearDone = false;
    this.list.items = this.rows;
    const ids = this.rows.map(({ info }) => info.roleId);
    if (ids.length) RoleProxy.Ins.requestRelations({ ids });
  }

  private onRelations(_: RoleModule, [{ relations = [] }]: [{ relations?: Relation[] }]): void {
    this.correct(relations);
  }

  private onRelation(_: RoleModule, [{ relation, player }, roleId]: [RelationQueryR, number?]): void {
    if (roleId) this.correct([{ roleId, relation, player }]);
  }

  /** Since they were chosen, some may have found another master. */
  private correct(relations: readonly Relation[]): void {
    this.rows = this.rows.map(row => {
      const answer = relations.find(({ roleId }) => roleId === row.info.roleId);
      if (!answer) return row;
      const { relation: identity, player } = answer;
      if (identity === PetIdentity.Pet) return { ...row, identity, masterInfo: player?.base ?? row.masterInfo };
      return { ...row, identity, info: player?.base ?? row.info };
    });
    this.list.updateItems(this.rows);
  }

  // ---------------------------------------------------------------- others

  /** Seconds. */
  private get wait(): number {
    if (this.autoFetched) return 0;
    return Math.max(0, COOL_DOWN - (TimeMgr.Ins.serverTime() - FriendPetModule.Ins.lastRefreshDt));
  }

  private showButton(): void {
    const { wait } = this;
    this.refreshBtn.setData({ color: wait ? BtnColor.GRAY : BtnColor.YELLOW, label: wait ? `${wait}s` : '刷 新' });
  }

  private onRefresh(): void {
    if (this.wait) {
      toast.show(`${this.wait}秒后可刷新`);
      return;
    }
    this.autoFetched = false;
    FriendPetProxy.Ins.getCandidates();
  }
}

sampleArgs(FriendPetArrestPopup, () => void sampleCandidates());
