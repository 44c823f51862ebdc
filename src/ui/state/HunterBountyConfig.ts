/** The hall of challenges, as `EntryListPanel` shows it. The features put their entries into `config`, by feature id. */
export const HunterBountyConfig = {
  Pve: { title: '猎 人 悬 赏', config: {} as Record<number, object> },
};
