import './GuildWarModule';
import './GuildWarProxy';
