import { beforeEach, expect, test, vi } from 'vitest';
import { JumpMgr } from '../../core/open/JumpMgr';
import { ConfigTable } from '../../core/tables/ConfigTable';
import { fill } from '../../core/tables/testing';
import { Prefab } from '../../engine/assets/Prefab';
import { engine } from '../../engine/Engine';
import { files } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { instantiate } from '../../engine/instantiate';
import { comp, node, ref } from '../../engine/prefab';
import { noteRequests } from '../../net/session/testing';
import { text } from '../../ui/prefabs/texts';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { HeadFrameTable } from '../frame/HeadFrameTable';
import { RoleModule } from '../RoleModule';
import { type RoleInfo, RoleMsg } from '../RoleMsg';
import { RoleProxy } from '../RoleProxy';
import { RoleLevelTable } from '../roleTables';
import { receive, roleInfo } from '../testing';
import { type AvatarEntry, AvatarIconItem, AvatarKind } from './AvatarIconItem';
import { headIcon } from './HeadIcon.prefab';
import { HeadIconComponent, type HeadRecord } from './HeadIconComponent';

const ID = 123456;
const texts = ['playerName', 'guildName', 'expText', 'vipLevel', 'serverLabel'] as const;
const prefab = new Prefab(headIcon('head', {}, {}, ...texts.map(name => text(name))));

let requests: unknown[][];
beforeEach(() => {
  files.standIns = true;
  fill(ConfigTable, ['defaultAvatar', '["head_1"]', '', 1]);
  fill(RoleLevelTable, [1, 10]);
  fill(HeadFrameTable);
  RoleProxy.Ins;
  requests = noteRequests(RoleMsg);
  RoleModule.Ins.setRoleInfo(roleInfo({ exp: 4 }));
});

function makeHead(data?: HeadRecord): HeadIconComponent {
  const head = instantiate(prefab).getComponent(HeadIconComponent)!;
  engine.root.addChild(head.node);
  head.data = data;
  engine.step();
  return head;
}

const read = (head: HeadIconComponent, ...names: string[]) =>
  names.map(name => head.node.getComponentsInChildren(GameLabel).find(({ node }) => node.name === name)!.string);
const pictureOf = (head: HeadIconComponent) => head.node.getChild('avatar')!.getComponent(GameSprite)!.source;
const player = (fields: Partial<RoleInfo> = {}) => ({
  roleId: ID,
  name: '逍遥',
  level: 7,
  avatar: 'head_9',
  ...fields,
});

test.each<[name: string, base: object, texts: string[]]>([
  ['of the player', roleInfo({ exp: 4 }), ['云中客', '暂无门派', '4/10', '0', 'S']],
  [
    'of somebody else',
    { ...player({ level: 1 }), guild: { name: '蓬莱' }, serverNo: 3 },
    ['逍遥', '蓬莱', '0/10', '0', 'S3'],
  ],
  ['of a level without a row', player(), ['逍遥', '暂无门派', '', '0', 'S']],
])('the head %s shows what its prefab has places for', (_, base, shown) => {
  expect(read(makeHead({ base: base as never }), ...texts)).toEqual(shown);
});

test.each([
  ['head_9', 'shuzhi/head_9'],
  ['', 'shuzhi/head_1'],
  ['https://host/me', 'https://host/me'],
])('the picture "%s" comes from %s', (avatar, source) => {
  expect(pictureOf(makeHead({ base: player({ avatar }) as never }))).toBe(source);
});

test('by the id alone all heads of a player fill themselves from one request', () => {
  const heads = [makeHead({ roleId: ID }), makeHead({ roleId: ID }), makeHead({ roleId: 5 })];
  expect(requests).toHaveLength(2);
  receive('playerQuery', { player: { base: player() } }, [0]);
  expect(heads.map(head => read(head, 'level', 'playerName'))).toEqual([
    ['7', '逍遥'],
    ['7', '逍遥'],
    ['0', ''],
  ]);
  expect([read(makeHead({ roleId: ID }), 'playerName'), requests.length]).toEqual([['逍遥'], 2]);
});

test('a reused cell shows nobody until its player is there', () => {
  const head = makeHead({ base: player() as never });
  head.data = { roleId: 5 };
  expect([...read(head, 'level', 'playerName'), pictureOf(head)]).toEqual(['0', '', 'shuzhi/head_1']);
});

test('a tap opens the card: the own one, that of others, or what the screen wants', () => {
  const steps: unknown[] = [];
  vi.spyOn(UIMgr.Ins, 'open').mockImplementation((view: unknown) => void steps.push(view));
  vi.spyOn(JumpMgr.Ins, 'jumpTo').mockImplementation((view, args) => steps.push([view, args]) > 0);
  tap(makeHead({ base: RoleModule.Ins.info }).node);
  engine.root.removeAllChildren();
  const head = makeHead({ roleId: ID });
  tap(head.node);
  head.data = { roleId: ID, clickHandler: ({ roleId }) => void steps.push(roleId) };
  tap(head.node);
  head.interactive = false;
  tap(head.node);
  const args = { roleId: ID, arrestBlocked: false, blockArrestTips: '无法收灵仆' };
  expect(steps).toEqual(['RoleDetailView', ['PlayerInfoPopup', args], ID]);
});

test('there are six places for heroes, and those of others are not looked for among the own', () => {
  const heroes = Array.from({ length: 7 }, (_, i) => ({ uuid: `h${i}`, code: i === 1 ? 0 : 100 + i }) as never);
  const places = (data: HeadRecord) =>
    makeHead(data)
      .heros()
      .items.map(({ vo, chosen }) => [vo?.uuid, chosen]);
  expect(places({ base: player() as never, heroes: heroes.slice(0, 3) })).toEqual([
    ['', false],
    ['', false],
    ...Array(4).fill([undefined, true]),
  ]);
  expect(places({ base: RoleModule.Ins.info, heroes }).map(([uuid]) => uuid)).toEqual([
    'h0',
    'h2',
    'h3',
    'h4',
    'h5',
    'h6',
  ]);
});

const picturePart = (name: string) => node(name, comp(GameSprite));

test.each<[name: string, entry: Partial<AvatarEntry>, picture: string, seen: string]>([
  ['a hero', { avatar: 'head_9', level: 3, markSpecial: true, starNeed: 9 }, 'shuzhi/head_9', 'level'],
  [
    'a precious hero',
    { avatar: 'head_9', markSpecial: true, starNeed: 10, tag: true },
    'shuzhi/head_9',
    'special,img_tag',
  ],
  ['a frame', { avatar: 'head_9', heroKind: AvatarKind.Frame, frame: 'shuzhi/head_frame' }, '', ''],
])('among the pictures to choose from: %s', (_, entry, picture, seen) => {
  const fields = {
    avatar: ref('avatar', GameSprite),
    frame: ref('frame', GameSprite),
    special: ref('special'),
    level: ref('level', GameLabel),
    img_tag: ref('img_tag', GameSprite),
  };
  const parts = [picturePart('avatar'), picturePart('frame'), node('special', { active: false }), text('level')];
  const cell = instantiate(new Prefab(node('cell', comp(AvatarIconItem, fields), ...parts, picturePart('img_tag'))));
  cell.getComponent(AvatarIconItem)!.data = { heroKind: AvatarKind.Normal, starNeed: 1, ...entry };
  const optional = ['special', 'level', 'img_tag'].filter(name => cell.getChild(name)!.active);
  expect([cell.getChild('avatar')!.getComponent(GameSprite)!.source, optional.join()]).toEqual([picture, seen]);
});
