/*
 * Lays out the timetable: a clock scene above a column with a row for each scheduled phase and a
 * last row for what follows them. The phase's value is part of the node names, by which the
 * window's class finds the start times and marks.
 */
import { node, type PrefabNode } from '../../engine/prefab';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { columnPopup } from '../../ui/prefabs/frames';
import { column } from '../../ui/prefabs/layouts';
import { framedScene, plate } from '../../ui/prefabs/pictures';
import { left, outlined, right, text } from '../../ui/prefabs/texts';
import { PhaseText } from '../GuildWarConst';
import { scheduledPhases } from './scheduledPhases';

/**
 * The constant assertion keeps this a pair; without it the type would widen to an array of any
 * length.
 */
const ROW = [544, 76] as const;

const line = (name: string, ...parts: PrefabNode[]) =>
  node(`${name}Row`, { size: ROW }, plate('ui/common/row'), ...parts);

/**
 * Ends at 252, which is 20 short of the row's right edge at 272. The names begin 20 from the left
 * edge in the same way.
 */
const times = (name: string) => text(name, '', { at: [252, 0], size: [200, 36], fontSize: 26, color: GOLD, ...right });

/**
 * Each mark comes before the name and the time, so its plate lies beneath them. It starts
 * inactive, and the window turns on the one of the running phase.
 */
export default columnPopup(
  'GuildWarSchedulePopup',
  '赛程',
  { width: 600, spacing: 16 },
  framedScene(
    'clock',
    'ui/war/banner_war_morning',
    { size: [ROW[0], 150] },
    outlined('timeTxt', '', { at: [0, 16], fontSize: 52, color: GOLD }),
    outlined('dateTxt', '', { at: [0, -36], fontSize: 24 }),
  ),
  node(
    'phases',
    { size: [ROW[0], 0] },
    column(6),
    ...scheduledPhases.map(phase =>
      line(
        `phase${phase}`,
        node(
          `now${phase}`,
          { size: ROW, active: false },
          plate('ui/common/row_selected'),
          text(`nowTxt${phase}`, '进行中', { at: [-24, 0], fontSize: 22, color: '#74e06c', ...left }),
        ),
        text(`name${phase}`, PhaseText[phase], { at: [-252, 0], fontSize: 28, ...left }),
        times(`start${phase}`),
      ),
    ),
    line('end', text('endName', '', { at: [-252, 0], fontSize: 28, color: MUTED, ...left }), times('endTxt')),
  ),
);
