import './AbattoirAct';
import './AbattoirModule';
import './AbattoirProxy';
import './draftBoards';
