import type { BraidData, BraidSoldier } from "#schema/Braid_proto.ts";

/** A hero or monster of the space copy. */
export const unit = (seqId: number, hp: number, power = 100): BraidSoldier => ({
  seqId,
  hp,
  power,
  maxHp: 100,
  defId: 10_405,
  lv: 1,
  star: 5,
});

/** The server's record of a run: the third monster of the first floor and two heroes are alive. */
export const runRecord = (more: Partial<BraidData> = {}): BraidData => ({
  soldiers: [unit(1, 100), unit(2, 50)],
  monsters: [unit(1, 100)],
  copyId: 1,
  monsterId: 30_003,
  remainResetTime: 1000,
  achieveRewardInfos: [],
  supplyUseData: [],
  supplyStoreData: [],
  questionItems: [],
  killMonsterAmount: 2,
  treasureItems: [],
  fetchType: 1,
  ...more,
});
