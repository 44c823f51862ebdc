import './fillPorts';
import './RankModule';
import './RankProxy';
import './activityBoards';
