/** Icons of the open set, by what a game asks for. The set has thousands; these are the ones that belong to this world. */
const names = (list: string) => list.trim().split(/\s+/);

export const iconTopics: Record<string, string[]> = {
  sword:
    names(`broadsword pointy-sword shining-sword winged-sword rune-sword gladius katana two-handed-sword energy-sword
    croc-sword dripping-sword piercing-sword sword-in-stone crystal-wand relic-blade zeus-sword bloody-sword shard-sword`),
  blade: names(`plain-dagger broad-dagger sacrificial-dagger curvy-knife bone-knife stiletto scabbard flying-dagger
    crescent-blade bat-blade dervish-swords crossed-swords crossed-sabres thrown-daggers shuriken star-shuriken`),
  axe: names('battle-axe battered-axe sharp-axe fire-axe magic-axe stone-axe war-axe crossed-axes axe-sword tomahawk'),
  hammer: names('warhammer thor-hammer flat-hammer spiked-mace flanged-mace bone-mace wood-club ice-bolt baton'),
  spear: names(
    'trident spear-hook stone-spear ice-spear sharp-halberd halberd glaive flaming-trident harpoon-trident reaper-scythe scythe',
  ),
  bow: names(
    'high-shot bow-arrow pocket-bow lightning-bow crossbow quiver bowman arrow-cluster flaming-arrow winged-arrow',
  ),
  staff: names(`wizard-staff crescent-staff skull-staff lunar-wand fairy-wand orb-wand crystal-wand bird-scepter
    winged-scepter caduceus rod-of-asclepius shepherds-crook`),
  shield:
    names(`round-shield bordered-shield templar-shield edged-shield dragon-shield cross-shield fire-shield ice-shield
    magic-shield griffin-shield winged-shield spiked-shield viking-shield roman-shield bell-shield checked-shield`),
  armour: names(`breastplate chest-armor scale-mail chain-mail leather-armor layered-armor lamellar heart-armor plastron
    spiked-armor armor-vest mail-shirt cape-armor kimono robe`),
  helmet:
    names(`visored-helm crested-helmet horned-helm barbute black-knight-helm elf-helmet dwarf-helmet samurai-helmet
    light-helm heavy-helm brutal-helm warlord-helmet pointy-hat`),
  boots: names('boots leather-boot metal-boot fur-boot steeltoe-boots tabi-boot greaves sandal wingfoot walking-boot'),
  gloves: names('gauntlet gloves bracers mailed-fist metal-hand winter-gloves bracer belt belt-armor'),
  ring: names(
    'ring diamond-ring big-diamond-ring skull-ring frozen-ring fire-ring power-ring engagement-ring globe-ring',
  ),
  necklace:
    names(`gem-necklace emerald-necklace heart-necklace pearl-necklace primitive-necklace intricate-necklace gem-pendant
    tribal-pendant feather-necklace prayer-beads crystal-earrings pearl-earring`),
  potion:
    names(`potion-ball round-potion standing-potion health-potion magic-potion bubbling-flask fizzing-flask heart-bottle
    spiral-bottle bottled-bolt bottled-shadow water-flask bottle-vapors poison-bottle drink-me round-bottom-flask sake-bottle`),
  gem: names(`emerald saphir amethyst topaz cut-diamond rupee gems crystal-cluster crystal-growth crystal-shine floating-crystal
    crystal-bars minerals diamond-hard ore mineral-heart fire-gem triorb`),
  ore: names('ore gold-bar metal-bar gold-nuggets gold-stack stone-pile coal-pile stone-block stone-sphere'),
  book: names(
    'spell-book book-cover evil-book burning-book secret-book black-book white-book open-book book-aura bookmarklet',
  ),
  scroll: names('scroll-unfurled tied-scroll scroll-quill treasure-map'),
  rune: names('rune-stone triquetra pentacle yin-yang moebius-trefoil abstract-020 abstract-049 abstract-053'),
  herb: names(`herbs-bundle three-leaves lotus lotus-flower rose spiral-bloom fire-flower vanilla-flower daisy flower-emblem twirly-flower
    super-mushroom spotted-mushroom mushroom-gills clover ginkgo-leaf maple-leaf bamboo jasmine sprout plant-seed curled-leaf`),
  food: names(`roast-chicken chicken-leg meat steak bread cheese-wedge honey-jar shiny-apple peach cherry strawberry grapes
    dumpling-bao noodles sushis bowl-of-rice cake-slice wrapped-sweet watermelon teapot hot-meal fish-cooked`),
  fish: names(
    'circling-fish flatfish clownfish tropical-fish angler-fish flying-trout porcupinefish salmon squid jellyfish crab shrimp eel sea-turtle sea-serpent',
  ),
  key: names('key skeleton-key boss-key star-key house-keys heart-key millenium-key pendant-key'),
  chest: names('chest locked-chest'),
  emptied: names('open-treasure-chest open-chest'),
  bag: names('swap-bag knapsack pouch-with-beads powder-bag'),
  coin: names('two-coins coins crown-coin coins-pile coinflip'),
  ticket: names('ticket wax-seal'),
  soul: names('soul ghost floating-ghost spectre spark-spirit ghost-ally glowing-artifact ball-glow'),
  feather: names(
    'feather two-feathers feathered-wing angel-wings bat-wing curly-wing fluffy-wing animal-hide fangs boar-tusks bird-claw',
  ),
  egg: names('dinosaur-egg big-egg cosmic-egg snake-egg egg-eye easter-egg'),
  treasure:
    names(`holy-grail jeweled-chalice magic-lamp crystal-ball hourglass compass astrolabe mirror-mirror gold-scarab porcelain-vase
    amphora orrery ocarina windchimes old-lantern asian-lantern paper-lantern yunluo gong lyre handheld-fan ringing-bell bonsai-tree incense cauldron anvil`),
  beast:
    names(`dragon-head spiked-dragon-head wolf-head fox-head lion tiger-head bear-head eagle-head owl raven unicorn hydra
    wyvern sea-dragon deer-head ram-profile snake panda koala rabbit-head cat turtle frog butterfly swan`),
  monster:
    names(`orc-head goblin-head golem-head minotaur gargoyle imp daemon-skull crowned-skull horned-skull evil-minion
    gooey-daemon spectre vampire-dracula cyclops medusa-head werewolf ogre troll rock-golem ice-golem slime`),
  fire: names(
    'fire fireball flame-spin fire-breath fire-wave burning-meteor fire-dash flame-claws fire-zone inferno-bomb fire-spell-cast dragon-breath flame',
  ),
  water: names(
    'water-splash wave-crest big-wave droplet-splash water-bolt waves droplets at-sea whirlpool-shuriken splashy-stream water-drop',
  ),
  ice: names(
    'ice-bolt frozen-orb ice-spear snowflake-1 snowflake-2 frozen-arrow ice-spell-cast icicles-aura frostfire brain-freeze',
  ),
  wind: names(
    'tornado whirlwind wind-slap fluffy-swirl swirl-ring wind-hole tornado-discs crossed-air-flows windy-stripes dust-cloud',
  ),
  earth: names(
    'stone-sphere falling-rocks earth-spit rock quake-stomp stone-pile mountains earth-crack peaks groundbreaker',
  ),
  thunder: names(
    'lightning-storm lightning-arc thunder-struck chain-lightning lightning-helix bolt-spell-cast focused-lightning heavy-lightning thunderball lightning-trio',
  ),
  light: names(
    'sunbeams star-swirl sparkles sun-priest shining-heart heaven-gate beams-aura sun polar-star angel-outfit aura light-projector',
  ),
  shadow: names(
    'death-skull shadow-grasp evil-moon moon-bats shadow-follower dread-skull death-zone skull-bolt evil-comet bleeding-eye magic-portal',
  ),
  poison: names('poison-cloud poison-gas poison acid-blob gooey-impact vile-fluid snake-bite scorpion spider-alt'),
  heal: names(
    'healing health-increase heart-plus regeneration healing-shield life-tap heart-wings prayer hospital-cross',
  ),
  strike:
    names(`sword-slice crossed-slashes saber-slash quick-slash claw-slashes deadly-strike sword-clash blade-fall sword-brandish
    fist punch-blast hammer-drop arrows-shield spinning-blades cross-flare bouncing-sword sword-array thrown-spear`),
  buff: names(
    'muscle-up upgrade strong rally-the-troops enlightenment inner-self meditation shield-reflect war-pick wing-cloak speedometer team-upgrade aura',
  ),
  control: names(
    'imprisoned sleepy knocked-out-stars silenced crossed-chains frozen-block stoned-skull spider-web charm hypersonic-bolt despair',
  ),
  attack: names('crossed-swords'),
  defence: names('shield'),
  life: names('hearts'),
  speed: names('wingfoot'),
  critical: names('deadly-strike'),
  warrior: names('crossed-swords'),
  tank: names('shield'),
  assassin: names('hooded-assassin'),
  mage: names('wizard-staff'),
  support: names('healing'),
  archer: names('pocket-bow'),
  energy: names('lightning-trio'),
  experience: names('book-aura'),
  mail: names('envelope'),
  friend: names('three-friends'),
  team: names('backup'),
  guild: names('castle'),
  shop: names('shop'),
  task: names('scroll-quill'),
  sign: names('calendar'),
  rank: names('trophy'),
  arena: names('crossed-swords'),
  tower: names('pagoda tower-flag'),
  boss: names('crowned-skull'),
  settings: names('gears'),
  chat: names('chat-bubble'),
  notice: names('megaphone'),
  gift: names('present'),
  vip: names('crown'),
  hero: names('swordman'),
  map: names('treasure-map'),
  camp: names('campfire'),
  forge: names('anvil-impact'),
  summon: names('magic-portal'),
  season: names('laurels-trophy'),
  war: names('knight-banner'),
  pet: names('fox-head'),
  fishing: names('fishing-pole'),
  game: names('rolling-dices'),
  adventure: names('compass'),
  info: names('info'),
  search: names('magnifying-glass'),
  share: names('share'),
  clock: names('pocket-watch'),
  sound: names('sound-on'),
  camera: names('spyglass'),
  edit: names('quill-ink'),
  refresh: names('cycle'),
  exchange: names('card-exchange'),
  delete: names('trash-can'),
  add: names('health-normal'),
  wood: names('wood-pile'),
  lantern: names('asian-lantern'),
  jar: names('sealed-jar'),
  cake: names('cake-slice cupcake stairs-cake'),
  pill: names('dragon-balls'),
  tea: names('teapot teapot-leaves'),
  chess: names('chess-knight'),
  lyre: names('lyre'),
  massage: names('glowing-hands'),
  bait: names('earth-worm caterpillar'),
  hook: names('fishing-hook'),
  net: names('fishing-net'),
  rope: names('rope-coil'),
  bell: names('ringing-bell'),
  sandal: names('sandal'),
  shard: names('jigsaw-piece'),
  crown: names('queen-crown crown jewel-crown imperial-crown'),
  dragon: names('dragon-head spiked-dragon-head'),
  mount: names('horse-head cavalry saddle'),
  star: names('round-star'),
  house: names('family-house village'),
  cave: names('cave-entrance'),
  mine: names('mining gold-mine'),
  bomb: names('unlit-bomb'),
  altar: names('star-altar magic-gate'),
  festival: names('party-popper firework-rocket'),
  luck: names('card-random slot-machine'),
  honour: names('star-medal ribbon-medal medal'),
  training: names('meditation'),
  phone: names('smartphone'),
  banned: names('cancel'),
  album: names('archive-research'),
  male: names('male'),
  female: names('female'),
  snowman: names('snowman'),
  lanmei: names('elderberry'),
  shanzhu: names('raspberry'),
  juzi: names('peach'),
  hamigua: names('lemon'),
  qiyiguo: names('kiwi-fruit'),
  mangguo: names('pear'),
  yezi: names('coconuts'),
  xigua: names('watermelon'),
  football: names('soccer-ball'),
  smile: names('cheerful delighted smitten surprised angry-eyes sleepy despair smart shouting'),
};

/** Game words, English and pinyin, and the topic they mean. */
// biome-ignore format: a word list
const topicWords: Record<string, string> = {
  sword: 'jian saber', blade: 'dao dagger knife anqi', axe: 'fu futou', hammer: 'chui chuizi mace', spear: 'qiang mao changqiang scythe',
  bow: 'gong gongjian crossbow arrow', staff: 'zhang fazhang wand scepter', shield: 'dun dunpai',
  armour: 'equip zhuangbei armor kaijia hujia yifu cloth robe clothes fashion shizhuang pifu skin', helmet: 'toukui maozi hat',
  boots: 'xiezi xie boot shoes', gloves: 'shoutao huwan glove yaodai belt', ring: 'jiezhi', necklace: 'xianglian shipin pendant earring',
  potion: 'yao yaoshui yaoji elixir bottle', pill: 'danyao dan danwan', gem: 'baoshi zuanshi diamond jewel crystal shuijing jingshi yuanbao jade lingyu',
  ore: 'kuangshi cailiao material stone shitou', wood: 'mucai mutou', book: 'shu miji tianshu skillbook manual', scroll: 'juanzhou tuzhi blueprint talisman fulu paper',
  rune: 'fuwen fuyin lingwen seal', herb: 'caoyao hua flower cao grass seed zhongzi leaf', food: 'shiwu liaoli cai fruit guozi tang', cake: 'yuebing gaodian', tea: 'cha',
  fish: 'yu yuer', bait: 'yuer worm chongzi', key: 'yaoshi', chest: 'baoxiang box xiangzi case', bag: 'beibao backpack cangku warehouse',
  coin: 'jinbi gold money tongqian yinbi silver bi currency recharge', ticket: 'piao quan coupon voucher ling lingpai token medal',
  soul: 'hun hunshi linghun spirit jinghua essence ghost', feather: 'yumao wing chibang claw fang', egg: 'dan chongwudan',
  treasure: 'fabao shenbing toy relic artifact baowu antique magical', beast: 'shou shenshou', dragon: 'long', mount: 'zuoqi horse vehicle',
  monster: 'guaiwu guai enemy demon yaoguai abattoir', fire: 'huo flame burn', water: 'shui sea', ice: 'bing frost freeze snow', wind: 'feng',
  earth: 'tu soil rock canyon mountain shan', thunder: 'lei dian lightning bolt shandian calamity tianjie', light: 'guang holy sun', shadow: 'an dark night death',
  poison: 'du', heal: 'zhiliao huifu cure recover', strike: 'zhan slash hit skill jineng ji pugong', buff: 'zengyi talent tianfu',
  control: 'kongzhi debuff stun', attack: 'atk gongji att', defence: 'def fangyu defense', life: 'hp shengming xueliang health',
  speed: 'sudu spd haste', critical: 'baoji crit', warrior: 'zhanshi', tank: 'tanke', assassin: 'cike rogue', mage: 'fashi pastor wizard',
  support: 'fuzhu priest', archer: 'sheshou shooter hunter', energy: 'tili nengliang stamina power vigor', experience: 'exp jingyan xp',
  mail: 'youjian youxiang letter', friend: 'haoyou social', team: 'duiwu zudui slot', cave: 'dong shandong', guild: 'gonghui menpai clan sect', shop: 'shangdian shangcheng mall store buy market',
  task: 'renwu quest mission', sign: 'qiandao signin calendar', rank: 'paihang ranking leaderboard trophy', arena: 'jingji jingjichang pvp duel fight challenge',
  tower: 'ta pata', boss: 'shouling', settings: 'shezhi setting config', chat: 'liaotian talk', notice: 'gonggao announcement broadcast',
  gift: 'libao lihe liwu present reward jiangli welfare fuli', crown: 'huangguan wangguan wang', vip: 'guizu privilege tequan', hero: 'yingxiong lingjiang role juese wujiang',
  map: 'ditu world', camp: 'yingdi home jiayuan', forge: 'duanzao qianghua upgrade make smithy reforge refine', summon: 'zhaohuan chouka recruit', luck: 'lucky draw choujiang zhuanpan',
  season: 'saiji champion qualifying peak', war: 'zhanzheng battle zhandou', pet: 'chongwu servant', fishing: 'diaoyu', game: 'xiaoyouxi minigame dice touzi',
  adventure: 'maoxian tanxian explore guaji hangup hang risk adv', album: 'card tujian', info: 'xiangqing detail', search: 'sousuo find', share: 'fenxiang', clock: 'shijian time cd',
  sound: 'yinyue music voice', camera: 'preview yulan look', edit: 'xiugai rename write', refresh: 'shuaxin reset chongzhi', exchange: 'duihuan huan swap redeem', festival: 'act activity huodong jieri', honour: 'title chenghao', training: 'train xiulian practice',
  house: 'manor dongfu', mine: 'kuang wakuang clearance', bomb: 'zhadan', altar: 'jitan', phone: 'desktop shouji', banned: 'heimingdan', shard: 'suipian fragment piece', star: 'xingxing',
  delete: 'shanchu trash', add: 'tianjia', male: 'nan boy', female: 'nv girl', smile: 'biaoqing emoji expression face bq',
};

const topicOf = new Map<string, string>();
for (const topic of Object.keys(iconTopics)) topicOf.set(topic, topic);
for (const [topic, words] of Object.entries(topicWords))
  for (const word of words.split(' ')) if (!topicOf.has(word)) topicOf.set(word, topic);

export const isTopic = (word: string): boolean => topicOf.has(word);

/** The topic a word means; long pinyin words also count inside a longer one (`xinshoulibao`). */
export function iconTopic(word: string): string | undefined {
  const topic = topicOf.get(word);
  if (topic || word.length < 6) return topic;
  for (const [part, found] of topicOf) if (part.length >= 4 && word.includes(part)) return found;
  return undefined;
}

/** What holds something or stands for it is what is seen: a chest of gems, a ticket for the arena. */
export const forms = new Set([
  'chest',
  'emptied',
  'bag',
  'ticket',
  'scroll',
  'book',
  'shard',
  'potion',
  'pill',
  'key',
  'bait',
  'tea',
]);

/** What an address without any telling word may show. */
// biome-ignore format: a word list
export const anyItem = [
  'sword', 'blade', 'axe', 'staff', 'shield', 'armour', 'helmet', 'ring', 'necklace', 'potion', 'gem', 'ore', 'book', 'scroll',
  'rune', 'herb', 'food', 'soul', 'feather', 'egg', 'treasure',
];
export const anySkill = [
  'fire',
  'water',
  'ice',
  'wind',
  'earth',
  'thunder',
  'light',
  'shadow',
  'poison',
  'heal',
  'strike',
  'buff',
  'control',
];
