/** A player who has applied to join the guild. */
export interface GuildApplyListItemData {
  playerID: number;
  nickname: string;
  level: number;
  head: number;
  picframe: number;
}
