/** Somebody who asks to join the guild. */
export interface GuildApplyListItemData {
  playerID: number;
  nickname: string;
  level: number;
  head: number;
  picframe: number;
}
