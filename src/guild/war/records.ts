/** The server's data about the guild war. The names of players and guilds are plain text, not markup. */

interface WarPlayer {
  playerID: number;
  nickname: string;
  level: number;
}

export interface WarFace extends WarPlayer {
  headID: number;
  picframeID: number;
}

export interface Holder extends WarPlayer {
  legionID: number;
  legionName: string;
  /** The power of the lineup at the hold. */
  battleEffect: number;
}

export interface Assistant {
  player: WarFace;
}

/** A hold with an owner. */
export interface Hold {
  id: number;
  /** The server time in seconds at which the owner has taken it. */
  createTime: number;
  owner: {
    player: Holder;
    /** The lineup of its defenders by place, as JSON. */
    jsonCard: string;
  };
  vecAssiant: Record<string, Assistant>;
  /** How many debuffs of each type are on it. */
  mapBuffer: Record<string, number>;
  /** The type of the debuff that the player has put on it, or 0. */
  myBuffer: number;
}

/** A team of the player. Team 0 holds a place of its own, teams 1 and 2 help others. */
export interface Team {
  id: number;
  holdID: number;
  useTime: number;
  upCardArr: (string | number)[];
}

export interface Teams {
  vecTeam: Record<string, Team | null | undefined>;
  /** The debuffs that the player has used today, by type. */
  mapBuffer: Record<string, number>;
}

/** Counts of items by their ids. */
type Goods = Record<string, number>;

export interface WarEvent {
  time: number;
  hold: number;
  event: number;
  /** The seconds held, the guild and the name of the player who has taken the hold, separated by "|". */
  eventInfo: string;
  dropMap: Goods[];
}

/**
 * What the player's teams have earned. `gift` contains the rewards that can still be taken, in the order of `data`.
 */
export interface Gains {
  gift: { dropMap: Goods[] | Goods }[];
  data: WarEvent[];
}

/** The result of a fight for a hold. */
export interface Broadcast {
  /** 1 if the challenger has won. */
  win: number;
  challenger: WarFace;
  onwer: WarFace;
}

/** The activity of the war. */
export interface WarConf {
  /** A `GuildWarType`. */
  cronjob: number;
  createTime: number;
  /** The ids of the guilds that take part in the battle. */
  unions?: number[];
}

declare module "#shell/start/UserData.ts" {
  interface PlayerBlocks {
    legionWar?: Teams;
  }
}
