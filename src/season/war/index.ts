import './QualifyingAct';
import './QualifyingModule';
import './QualifyingProxy';
import './fillPorts';
import './qualifyingCard';
import './qualifyingResults';
