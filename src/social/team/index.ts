import './TeamFormationProxy';
import './TeamUpModule';
import './TeamUpProxy';
