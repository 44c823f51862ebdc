import { node } from '../../engine/prefab';
import { fill } from '../../ui/prefabs/layouts';
import { outlined } from '../../ui/prefabs/texts';

export default node(
  'MemoryReportView',
  { size: [720, 1280] },
  fill(),
  outlined('lines', '', {
    at: [-350, 300],
    anchor: [0, 1],
    horizontalAlign: 'left',
    fontSize: 14,
    lineHeight: 18,
  }),
);
