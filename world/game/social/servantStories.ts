import { FriendPetInteractTable } from '../../../src/social/servant/servantTables';
import { now } from '../../clock';
import { filled, settingOf } from '../../tables/filled';
import { briefOf } from '../briefs';
import { neighbours, playerOf } from '../neighbours';
import { PlayerRole } from '../player/role';
import type { Player } from '../server/Player';

interface Story {
  readonly id: number;
  readonly dt: number;
  /** Who has begun it. */
  readonly actor: number;
  readonly interactId: number;
  readonly master: number;
  readonly pet: number;
  readonly likedBy: number[];
}

const MOST_STORIES = 20;
const LATEST_NAMES = 3;

/** The stories of masters and servants that everybody can read: `world.get(Stories)`. */
export class Stories {
  private stories: readonly Story[] = [];
  private count = 0;

  /** Some of the neighbours have servants, too. */
  constructor() {
    [...filled(FriendPetInteractTable).store.getValues()].forEach(({ id }, i) => {
      const [master, pet, ...others] = [...neighbours.slice(i), ...neighbours.slice(0, i)];
      this.add(id, master!, pet!, now() - 3600 * (i + 1), others.slice(0, i));
    });
  }

  add(interactId: number, master: number, pet: number, dt = now(), likedBy: number[] = []): void {
    const story = { id: ++this.count, dt, actor: master, interactId, master, pet, likedBy };
    this.stories = [story, ...this.stories].slice(0, MOST_STORIES);
  }

  /** False for a story that is gone, and a second time. */
  like(id: number, { roleId }: Player): boolean {
    const story = this.stories.find(story => story.id === id);
    if (!story || story.likedBy.includes(roleId)) return false;
    story.likedBy.push(roleId);
    return true;
  }

  /** As the player is told. */
  shownTo({ roleId }: Player, likesGiven: number) {
    const likesOf = (stories: readonly Story[]) => stories.reduce((sum, { likedBy }) => sum + likedBy.length, 0);
    return {
      records: this.stories.map(({ id, dt, actor, interactId, master, pet, likedBy }) => ({
        id,
        dt,
        actor: briefOf(actor),
        interactId,
        content: JSON.stringify([[nameOf(master)], [nameOf(pet)]]),
        likeNum: likedBy.length,
        names: likedBy.slice(-LATEST_NAMES).map(nameOf),
      })),
      likeStatus: {
        likesLeft: settingOf('petLikeMax') - likesGiven,
        gotLikes: likesOf(this.stories.filter(({ actor }) => actor === roleId)),
        likedIds: this.stories.filter(({ likedBy }) => likedBy.includes(roleId)).map(({ id }) => id),
      },
    };
  }
}

const nameOf = (roleId: number) => playerOf(roleId).get(PlayerRole).info.name;
