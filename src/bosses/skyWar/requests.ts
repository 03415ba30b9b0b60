import { COPY_OPT, COPY_TYPE } from "#declarations/sharedWorlds.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { members, question } from "#net/requests/forms.ts";

/** The requests about the sky war and its world. */

const { SKY, COMMON } = COPY_OPT;
const json = members("jsonData");
const operate = json(NetConst.GW_CLIENT_OPT_COPY, ["nOpt", "nData"], { nCopyID: COPY_TYPE.SKY_WAR });

export interface Slayer {
  /** The number of the guild's server. */
  sid: number;
  unionName: string;
}

/** The guilds that have killed the bosses, the index of the present boss, and the best guild of the last evening. */
export interface WarRecord extends Partial<Slayer> {
  bossKillLegion?: Readonly<Record<number, Slayer>>;
  index?: number;
  leaderName?: string;
  flag?: number;
}

export interface PlayerLine {
  sid: number;
  nickname: string;
  score: number;
  appearance: number;
}

export interface GuildLine {
  /** A number, or a range like "11-20". */
  rank?: number | string;
  unionName: string;
  unionLevel: number;
  unionFlag: number;
  score: number;
}

export const askForWar = question(json(NetConst.GW_CLIENT_VAR_INFO, [], { m_nType: 8 }));

const asking = <Answer>(nOpt: number) =>
  members<[answer: Answer]>("jsonData")(NetConst.GW_CLIENT_OPT_COPY, [], {
    nCopyID: COPY_TYPE.SKY_WAR,
    nOpt,
    nData: 0,
  });

export const askForCopy = question(asking<Record<string, any>>(COMMON.QUERY_COPY_INFO));
export const rollDice = asking<number[]>(SKY.ROLL);
export const clearCoolDown = asking<null>(SKY.CLEAR_ATTACK_CD);

/** The last line is about the player or the player's guild. */
export const askForPlayers = question(asking<PlayerLine[]>(SKY.QUERY_PLAYER_DAMAGE_RANK));
export const askForGuilds = question(asking<GuildLine[]>(SKY.QUERY_LEGION_DAMAGE_RANK));

export const sendGift = (gift: number, player: number, answered?: () => void): void =>
  operate(gift, player, answered ?? null);
