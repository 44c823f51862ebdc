import { expect, test } from 'vitest';
import { ResMgr } from '../../core/res/ResMgr';
import { Prefab } from '../../engine/assets/Prefab';
import { assetCache } from '../../engine/assets/assetCache';
import { registerPrefabs } from '../../engine/assets/prefabSource';
import { engine } from '../../engine/Engine';
import { clock, files } from '../../engine/headless/drivers';
import { instantiate } from '../../engine/instantiate';
import { Node } from '../../engine/Node';
import { node } from '../../engine/prefab';
import { setErrorReporter } from '../../engine/report';
import { Logger } from '../../core/log/Logger';
import { EffectPlayer } from '../clips/EffectPlayer';
import { GameLabel } from './GameLabel';
import { GameSprite } from './GameSprite';
import { ImageRichText } from './ImageRichText';
import { SpinePlayer, SpineQualityType } from './SpinePlayer';

let seed = 1;
const random = (n: number) => (seed = (seed * 48271) % 2147483647) % n;
const pick = <T,>(list: readonly T[]) => list[random(list.length)]!;
const animation = { bones: { root: { translate: [{ x: 0 }, { time: 1, x: 10 }] } } };
const fox = { skeleton: { spine: '4.3.0' }, bones: [{ name: 'root' }], animations: { daiji: animation, gongji: animation } };
const P = { width: 8, height: 8 };
registerPrefabs({ Smoke: { default: node('Smoke') }, Fire: { default: node('Fire') } });
const bundle = { 'a.png': P, 'b.png': P, 'c.png': P, 'no_picture.png': P, 'fox.json': fox, 'fox.atlas': '\nfox.png\nsize: 8, 8\n', 'fox.png': P, 'cat.json': fox, 'cat.atlas': '\ncat.png\nsize: 8, 8\n', 'cat.png': P,
  'model/7/7.json': fox, 'model/7/7.atlas': '\n7.png\nsize: 8, 8\n\n7_2.png\nsize: 8, 8\n', 'model/7/7.png': P, 'model/7/7_2.png': P, 'model/7/0.24/7.atlas': '\n7.png\nsize: 4, 4\n', 'model/7/0.24/7.png': P, 'song.ttf': '', 'kai.ttf': '' };

test('fuzz', { timeout: 300000 }, () => {
  const problems: string[] = [];
  Logger.error = () => {};
  for (let run = 1; run <= 3000 && problems.length < 4; run++) {
    seed = run * 7919;
    files.add(bundle as any);
    const log: string[] = []; const errors: string[] = [];
    setErrorReporter((e, w) => errors.push(`${w}: ${(e as Error).stack?.slice(0, 400)}`));
    const nodes: Node[] = [];
    const add = (type: any) => { const n = new Node(type.name); n.addComponent(type); if (random(3)) engine.root.addChild(n); nodes.push(n); return n; };
    for (const t of [GameSprite, GameSprite, SpinePlayer, SpinePlayer, ImageRichText, GameLabel]) add(t);
    const fx = new EffectPlayer(); engine.root.addChild(fx.root);
    const releases: (() => void)[] = [];
    for (let i = 0; i < 14; i++) {
      const n = pick(nodes);
      const op = random(10);
      if (op < 6) {
        const c = n.components[0] as any;
        if (c instanceof GameSprite) { const s = pick(['ui/a', 'ui/b', 'ui/c', 'ui/gone', 'shuzhi/x', '', 'https://h/a.php']); log.push(`${nodes.indexOf(n)} sprite ${s}`); c.source = s; if (!random(6)) { log.push('clear'); c.clear(); } }
        else if (c instanceof SpinePlayer) { const s = pick(['res/spine/fox', 'res/spine/cat', 'model/7/7', 'model/8/8', '']); log.push(`${nodes.indexOf(n)} spine ${s}`); c.source = s; if (!random(4)) c.spineQuality = pick([1, 2, 3] as SpineQualityType[]); c.play(pick(['daiji', 'gongji', '']), !random(2)); if (!random(6)) { log.push('clear'); c.clear(); } }
        else if (c instanceof ImageRichText) { const s = Array.from({ length: random(4) }, () => `<img src='ui/${pick(['a', 'b', 'c', 'gone'])}'/>`).join('x'); log.push(`text ${s}`); c.string = s; }
        else if (c instanceof GameLabel) { const s = pick(['res/fonts/song', 'res/fonts/kai.ttf', 'res/fonts/none', '']); log.push(`font ${s}`); c.source = s; }
      } else if (op === 6) { log.push(`toggle ${nodes.indexOf(n)}`); n.active = !n.active; }
      else if (op === 7) { if (n.parent) { log.push(`detach ${nodes.indexOf(n)}`); n.removeFromParent(); } else { log.push(`attach ${nodes.indexOf(n)}`); engine.root.addChild(n); } }
      else if (op === 8) { log.push(`clone ${nodes.indexOf(n)}`); const m = instantiate(n); engine.root.addChild(m); nodes.push(m); }
      else if (random(3) === 0 && nodes.length > 3) { log.push(`destroy ${nodes.indexOf(n)}`); n.destroy(); nodes.splice(nodes.indexOf(n), 1); }
      else { const p = pick(['res/effect/Smoke', 'res/effect/Fire', 'res/effect/None', '']); log.push(`fx ${p}`); fx.init(p); if (!random(4)) fx.unuse(); }
      if (random(2)) { const t = pick([0.001, 0.017, 0.05, 0.2]); log.push(`wait ${t}`); clock.advance(t); }
      if (!random(5)) { const f = pick(Object.keys(bundle)); log.push(`hold ${f}`); releases.push(files.hold(f)); }
    }
    for (const r of releases) r();
    for (const n of nodes) { n.active = true; if (!n.parent) engine.root.addChild(n); }
    clock.advance(0.5);
    const bad = [...errors];
    for (const n of nodes) {
      const c = n.components[0] as any;
      if (c instanceof GameSprite) { const s = c.source; const want = s === '' ? undefined : s.split('/').at(-1)!.replace('.php', ''); if (c.frame?.name !== want) bad.push(`sprite ${nodes.indexOf(n)}: ${s} shows ${c.frame?.name}`); }
      if (c instanceof SpinePlayer) { const ok = c.source.startsWith('model/7') ? c.spineQuality !== 3 : c.source.startsWith('res') && c.spineQuality === 1; if (c.isReady !== ok) bad.push(`spine ${nodes.indexOf(n)}: ${c.source} ${c.spineQuality} ready ${c.isReady}`); }
      if (c instanceof GameLabel && (c.source === '') && c.font) bad.push('font stays');
    }
    for (const n of nodes) n.destroy();
    fx.recover();
    clock.advance(0.5);
    ResMgr.resInstance.forceGC(); ResMgr.resInstance.forceGC(); ResMgr.resInstance.forceGC();
    assetCache.forEach((a: any, key: string) => { if (/a\.png|b\.png|c\.png|no_pic|fox|cat|model|song|kai|Smoke|Fire/.test(String(key) + (a?._uuid ?? ''))) bad.push(`left: ${a?._uuid ?? key} ${a?.refCount}`); });
    if (bad.length) problems.push(`run ${run}\n  ${log.join('\n  ')}\n ==> ${[...new Set(bad)].slice(0, 6).join('\n     ')}`);
  }
  expect(problems.join('\n\n')).toBe('');
});
