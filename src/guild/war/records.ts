/** What the server tells of the guild war. Texts of players and guilds are plain characters. */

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
  /** The power of the lineup that holds the place. */
  battleEffect: number;
}

export interface Assistant {
  player: WarFace;
}

/** A hold that somebody has. */
export interface Hold {
  id: number;
  /** Server seconds since when its owner has had it. */
  createTime: number;
  owner: {
    player: Holder;
    /** Who defends it, by place, as JSON. */
    jsonCard: string;
  };
  vecAssiant: Record<string, Assistant>;
  /** How many of each debuff lie on it. */
  mapBuffer: Record<string, number>;
  /** The debuff that the player has put on it, 0 for none. */
  myBuffer: number;
}

/** A team of the player: 0 holds a place, 1 and 2 help. */
export interface Team {
  id: number;
  holdID: number;
  useTime: number;
  upCardArr: (string | number)[];
}

export interface Teams {
  vecTeam: Record<string, Team | null | undefined>;
  /** The debuffs that he has used today, by type. */
  mapBuffer: Record<string, number>;
}

/** Items by their ids. */
type Goods = Record<string, number>;

export interface WarEvent {
  time: number;
  hold: number;
  event: number;
  /** Seconds held, then the guild and the name of whoever took the hold, joined by "|". */
  eventInfo: string;
  dropMap: Goods[];
}

/** What the player's teams have earned. `gift` holds what is left to be taken, in the order of `data`. */
export interface Gains {
  gift: { dropMap: Goods[] | Goods }[];
  data: WarEvent[];
}

/** A fight for a hold that somebody has won or lost. */
export interface Broadcast {
  /** 1 when the challenger has won. */
  win: number;
  challenger: WarFace;
  onwer: WarFace;
}

/** The activity of the war. */
export interface WarConf {
  /** A `GuildWarType`. */
  cronjob: number;
  createTime: number;
  /** The guilds that fight. */
  unions?: number[];
}

declare module "#shell/start/UserData.ts" {
  interface PlayerBlocks {
    legionWar?: Teams;
  }
}
