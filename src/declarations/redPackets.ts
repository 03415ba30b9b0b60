/** What a red packet was given for. */
export enum PacketTarget {
  recharge = 1,
  level,
  power,
}

/** How often a player can do each of these in a day. */
export const robsPerDay = 10;
export const refreshesPerDay = 1;

/** Others can take from a packet only this many seconds after its owner can collect it. */
export const headStart = 5;
