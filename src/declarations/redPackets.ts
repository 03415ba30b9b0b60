/** What a red packet is given for. */
export enum PacketTarget {
  recharge = 1,
  level,
  power,
}

/** What a player can do in a day. */
export const robsPerDay = 10;
export const refreshesPerDay = 1;

/** Others may rob a packet so many seconds after its owner may collect it. */
export const headStart = 5;
