import { net } from "#net/net.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

/** The rewards for targets that a player has reached first. Their ids start with their type. */
const typeOf = (award: number) => Math.floor(award / 10_000);

const taken = (): number[] => (MyData.PlayerInfo.getFirstAwardIds ??= []);
export const isTaken = (award: number): boolean => taken().includes(award);

/** The number of a ranking with which its rewards are claimed. The last camp's ranking has two. */
export const claimedIn = (ranking: number): number => (ranking === 19 ? 17 : ranking);

/** The ranking for a type of reward. */
const rankingOf = (type: number): number => (type < 12 ? type - 1 : claimedIn(type));

/** Takes a reward. Turns off the ranking's red dot if there are no others. */
export function claimFirst(award: number, onTaken: () => void): void {
  const ranking = rankingOf(typeOf(award));
  net.GetFirstRankFirstAward(ranking, award, ({ value }) => {
    if (!isTaken(value)) taken().push(value);
    onTaken();
    net.GetFirstRankFirstData(ranking, ({ playerData }) => {
      const { redInfo } = MyData;
      if (redInfo && playerData.every(({ awardId, PlayerId }) => !PlayerId || isTaken(awardId)))
        redInfo.rankFristAwardId = redInfo.rankFristAwardId.filter((type) => claimedIn(type) !== ranking);
      EventMgr.dispatch("REFRESH_RANKREWARD");
    });
  });
}
