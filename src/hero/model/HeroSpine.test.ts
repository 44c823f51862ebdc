import { beforeEach, expect, test, vi } from 'vitest';
import { filled } from '../../../world/tables/filled';
import { UnitAttrTable } from '../../data/tables/UnitAttrTable';
import { Prefab } from '../../engine/assets/Prefab';
import { engine } from '../../engine/Engine';
import { clock, files } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { instantiate } from '../../engine/instantiate';
import { node } from '../../engine/prefab';
import { HeroModelTable } from '../HeroModelTable';
import { HeroTable } from '../HeroTable';
import { HeroSpine } from './HeroSpine';
import { heroModel } from './heroModelPrefab';
import '../HeroEntity';

/** Every animation takes a second. */
const animation = { bones: { root: { translate: [{ x: 0 }, { time: 1, x: 10 }] } } };
const figure = {
  skeleton: { spine: '4.3.0' },
  bones: [{ name: 'root' }, { name: 'top', parent: 'root', y: 1000 }],
  animations: { daiji: animation, gongji: animation, jineng: animation },
};

beforeEach(() => {
  for (const table of [HeroTable, HeroModelTable]) filled<object>(table);
  UnitAttrTable.parse(`${'\r\n'.repeat(4)}901001\t41000010\t1\t0`);
  for (const name of [1050, 1040]) {
    files.add({
      [`model/${name}/${name}.json`]: figure,
      [`model/${name}/1/${name}.atlas`]: `\n${name}.png\nsize: 8, 8\n`,
      [`model/${name}/1/${name}.png`]: { width: 8, height: 8 },
    });
  }
});

function showHero(fields: Partial<HeroSpine> = {}, scale = 1): HeroSpine {
  const prefab = node('stage', { size: [720, 1280] }, node('holder'), heroModel('hero', { scale: [-scale, scale] }));
  const stage = instantiate(new Prefab(prefab));
  const hero = stage.getChild('hero')!.getComponent(HeroSpine)!;
  Object.assign(hero, { holder: stage.getChild('holder') }, fields);
  engine.root.addChild(stage);
  clock.advance(0.3);
  return hero;
}

const playing = ({ skeleton }: HeroSpine) => [skeleton.current()?.name, skeleton.current()?.loop, skeleton.timeScale];

test('a hero is known by its code, a monster by whom it looks like, and nobody else changes anything', () => {
  const hero = showHero({ code: 41000001 });
  const models = [41400401, 123, 901001].map(code => {
    hero.code = code;
    return hero.model;
  });
  expect([models, hero.skeleton.source]).toEqual([
    ['model/1040/1040', 'model/1040/1040', 'model/1035/1035'],
    'model/1035/1035',
  ]);
  hero.model = '';
  clock.advance(0.1);
  expect(hero.skeleton.isReady).toBe(false);
});

test("the holder is as large as the hero, and somebody else's callback survives that", () => {
  const onLoaded = vi.fn();
  const hero = showHero({ code: 41000001 }, 0.5);
  hero.setOnLoaded(onLoaded);
  expect([hero.holder!.width, hero.holder!.height]).toEqual([110, 230]);
  hero.code = 41000401;
  clock.advance(0.3);
  expect(onLoaded).toHaveBeenCalledOnce();
});

test('a frozen hero stands still, whoever it becomes', () => {
  const hero = showHero({ frozen: true, code: 41000001, tapToAct: true });
  expect([hero.isFrozen, playing(hero)]).toEqual([true, ['daiji', false, 0]]);
  hero.code = 41000401;
  clock.advance(0.3);
  tap(hero.holder!);
  expect(playing(hero)).toEqual(['daiji', false, 0]);
  hero.frozen = false;
  expect(playing(hero)).toEqual(['daiji', true, 1]);
});

test('a tap makes it attack; then it stands, and goes on with what it does by itself', () => {
  const hero = showHero({ code: 41000001 });
  tap(hero.holder!);
  expect(playing(hero)).toEqual(['daiji', true, 1]);
  hero.tapToAct = true;
  hero.idleActions = ['jineng', 'jineng'];
  tap(hero.holder!);
  expect(playing(hero)).toEqual(['gongji', false, 1]);
  clock.advance(1.1);
  expect(playing(hero)).toEqual(['daiji', true, 1]);
  clock.advance(hero.idleDelay);
  expect(playing(hero)).toEqual(['jineng', false, 1]);
});
