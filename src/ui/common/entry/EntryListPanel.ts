import { RegisterClass } from '../../../core/base/RegisterClass';
import { TablePackLoader } from '../../../core/text/TablePackLoader';
import { SoundName } from '../../../data/SoundName';
import { Layout } from '../../../engine/components/Layout';
import { ScrollView } from '../../../engine/components/ScrollView';
import { instantiate } from '../../../engine/instantiate';
import type { Node } from '../../../engine/Node';
import { AudioMgr } from '../../audio/AudioMgr';
import { MainStateEventType } from '../../state/MainStateEventType';
import { MainStateMgr } from '../../state/MainStateMgr';
import { sampleArgs } from '../../view/samples';
import { View } from '../../view/View';
import { GameLabel } from '../../widgets/GameLabel';
import { EntryCell } from './EntryCell';
import { entryPort } from './entryPort';
import type { HubEntry } from './HubEntry';

interface EntryListArgs {
  title: string;
  /** Under any keys. */
  config: Readonly<Record<string, HubEntry>>;
}

/** Where the player was in the list when it closed. */
let lastOffset = 0;

/** A screen of features, each as a large card. */
@RegisterClass('EntryListPanel')
export class EntryListPanel extends View<EntryListArgs> {
  override closeSound = false;
  private readonly title = this.c('title', GameLabel);
  private readonly scroll = this.c('entries', ScrollView);
  private readonly template = this.g('card');
  /** By the entry's function. */
  private readonly cards = new Map<number, EntryCell>();

  protected override onInit(): void {
    this.template.removeFromParent();
  }

  override refresh(): void {
    this.title.string = TablePackLoader.getResText(this.args.title);
    const { entries } = this;
    for (const [funcId, { node }] of this.cards) node.active = entries.some(entry => entry.funcId === funcId);
    entries.forEach((entry, i) => {
      const card = this.cards.get(entry.funcId) ?? this.addCard(entry.funcId);
      card.data = entry;
      card.node.siblingIndex = i;
    });
  }

  protected override onShow(): void {
    const { sender, type } = entryPort.rankArrived();
    // a refused one is asked for at each drawing
    this.listen(sender, type, (_, [, answer]: [unknown?, { err?: number }?]) => {
      if (!answer?.err) this.refresh();
    });
    this.listen(MainStateMgr.Ins, MainStateEventType.EntryListRefresh, () => this.refresh());
    for (const battleType of this.entries.flatMap(entry => entry.battleType ?? [])) {
      entryPort.resumeBattle(battleType);
      this.untilHidden(() => entryPort.releaseBattle(battleType));
    }
    if (!lastOffset) return;
    this.scroll.content!.getComponent(Layout)!.layoutNow(); // else it has no height before the first frame
    this.scroll.scrollTo(0, lastOffset);
  }

  protected override onClose(): void {
    AudioMgr.Ins.playSound(SoundName.MainTabClose);
    lastOffset = this.scroll.offset().y;
  }

  protected override onDestroy(): void {
    this.template.destroy();
    this.cards.clear();
  }

  private get entries(): HubEntry[] {
    const entries = Object.values(this.args.config).filter(entry => !entry.isBlock?.());
    return entries.sort((a, b) => (a.priority ?? 0) - (b.priority ?? 0));
  }

  private addCard(funcId: number): EntryCell {
    const node: Node = instantiate(this.template);
    node.active = true;
    this.scroll.content!.addChild(node);
    const card = node.getComponent(EntryCell)!;
    this.cards.set(funcId, card);
    return card;
  }
}

sampleArgs(EntryListPanel, () => ({
  title: '猎 人 悬 赏',
  config: {
    1: {
      funcId: 1301,
      entryName: '锁妖塔',
      bg: 'res/ui/entry/banner_tower',
      getState: () => ({ isOpen: true, tip1: '已通关：第12层', tip2: '排名：3' }),
    },
    2: {
      funcId: 1903,
      entryName: '斗法大会',
      bg: 'res/ui/entry/banner_arena',
      getState: () => ({ isOpen: true, countdownTitle: '赛季结束：', countdown: 3600, tip2: '未上榜' }),
    },
    3: {
      funcId: 2102,
      entryName: '血战魔窟',
      bg: 'res/ui/entry/banner_cave',
      getState: () => ({ countdownTitle: '开启倒计时：', countdown: 200000 }),
    },
  },
}));
