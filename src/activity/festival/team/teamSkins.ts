import { ResPath } from '../../../core/res/ResPath';

/** The challenge in one of its dresses. Heights are those of the nodes. */
interface TeamSkin {
  /** Also of the hall where players find a team. */
  name: string;
  /** Behind the name, or with the name in it. */
  title: { picture: string; y: number };
  /** Without one the picture has the name in it. */
  label?: { fontSize: number; color: string; outline: number; y: number };
  ground: string;
  /** What each of the view's skeletons plays. */
  effects?: readonly string[];
  bossY: number;
}

const ribbon = ResPath.commonPath('title_bar');

/** By activity. */
const skins: Readonly<Record<number, TeamSkin>> = {
  370: {
    name: '组队挑战',
    title: { picture: ribbon, y: -139 },
    label: { fontSize: 72, color: '#FFFCC5', outline: 5, y: -129 },
    ground: ResPath.uiPath('bg/bg_war_camp'),
    bossY: -155,
  },
  1370: {
    name: '酷暑挑战',
    title: { picture: ResPath.commonPath('title_bar_dark'), y: -120 },
    label: { fontSize: 40, color: '#fc946b', outline: 3, y: -120 },
    ground: ResPath.uiPath('bg/bg_fire_camp'),
    bossY: -155,
  },
  2370: {
    name: '鹊桥挑战',
    title: { picture: ResPath.extPath('title', 'title_team_bridge'), y: -120 },
    ground: ResPath.uiPath('bg/bg_night_lake'),
    effects: ['ui_feng', 'ui_qqtz', 'idle'],
    bossY: -120,
  },
};

export const teamSkin = (id: number): TeamSkin => skins[id] ?? skins[370]!;
