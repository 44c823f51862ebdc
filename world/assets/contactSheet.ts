import { answerAsset } from './answerAsset';

const common = (names: string) => names.split(/\s+/).map(name => `resources/ui/common/${name}.png`);
const numbered = (path: string, from: number, count: number) =>
  Array.from({ length: count }, (_, i) => `${path}${from + i}.png`);

/** The addresses that screens use most, and samples of what is made by number. */
const groups: Record<string, string[]> = {
  plates: common(
    'window window_light popup title_bar panel panel_light row row_light row_selected shade input divider',
  ),
  buttons:
    common(`btn_yellow btn_blue btn_red btn_green btn_grey btn_purple btn_small_yellow btn_small_blue tab_normal tab_selected
    btn_close btn_back btn_help btn_add btn_reduce btn_play checkbox tick`),
  bars: common('bar_bg bar_yellow bar_red bar_green bar_blue knob'),
  marks:
    common(`red_dot arrow_left arrow_right arrow_up arrow_down rise fall lock star_1 star_2 star_3 star_grey selection
    cell_empty rim_5 icon_gold icon_copper icon_silver icon_diamond diamond_red icon_jade got soldout new recommend rare
    red_dot_num qr_code no_picture`),
  quality: numbered('resources/ui/common/quality_', 1, 8),
  signs: [
    ...numbered('resources/ui/common/element_', 0, 6),
    ...numbered('resources/ui/common/job_', 1, 6),
    ...common('attr_attack attr_defence attr_life attr_speed attr_critical'),
  ],
  features: 'mail friend shop task arena guild tower boss setting rank gift bag hero summon forge'
    .split(' ')
    .map(name => `resources/ui/main/btn_${name}.png`),
  items: [
    ...numbered('shuzhi/item_', 1001, 24),
    ...'sword armour potion book scroll baoxiang yaoshi hunshi'.split(' ').map(name => `shuzhi/${name}_1.png`),
  ],
  skills: numbered('shuzhi/skill_', 2001, 16),
  people: [
    ...numbered('shuzhi/head_', 1001, 10),
    ...numbered('shuzhi/boss_head_', 3001, 6),
    ...numbered('shuzhi/card_', 1001, 4),
  ],
  words: common('win lose vs obtain levelup'),
  fonts: 'damage crit heal miss score red_dot'.split(' ').map(name => `resources/fonts/${name}.png`),
  places: [
    ...common('banner_1 banner_2'),
    ...numbered('resources/ui/bg/bg_', 1, 4),
    'resources/ui/bg/bg_snow.png',
    'resources/ui/bg/chapter_1.png',
  ],
};

export const sampleAddresses = () => Object.values(groups).flat();

/** One page with samples of everything, each under its address. Nine-patches are shown stretched. */
export function contactSheet(): string {
  const cell = (path: string) => {
    const { borders, body } = answerAsset(path)!;
    const [left, top, right, bottom] = borders ?? [];
    const [, height] = /height="(\d+)"/.exec(body.toString('utf8', 0, 200)) ?? [];
    const picture = borders
      ? `<div style="width:${left! + right! + 110}px;height:${height}px;box-sizing:border-box;border:solid transparent;border-width:${top}px ${right}px ${bottom}px ${left}px;border-image:url('/assets/${path}') ${borders.slice(1).join(' ')} ${left} fill"></div>`
      : `<img src="/assets/${path}" alt="">`;
    return `<figure>${picture}<figcaption>${path.replace('resources/ui/', '')}</figcaption></figure>`;
  };
  const sections = Object.entries(groups).map(([title, paths]) => `<h2>${title}</h2>${paths.map(cell).join('')}`);
  return `<!doctype html><meta charset="utf-8"><title>Art kit</title>
<style>body{background:#3b2921;color:#f3e1bb;font:12px sans-serif}figure{display:inline-block;margin:5px;text-align:center;vertical-align:bottom}img{max-height:360px}figcaption{opacity:.6}</style>
${sections.join('')}<p>Icons: game-icons.net, CC BY 3.0. Letters: Noto Sans SC, OFL.</p>`;
}
