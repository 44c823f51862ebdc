import './fillPorts';
import './GuildModule';
import './GuildProxy';
import './boss/GuildBossProxy';
import './skills/GuildSkillProxy';
