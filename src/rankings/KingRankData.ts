import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { net } from "#net/net.ts";
import { valueOf } from "#net/pushes/values.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { ifStillHere } from "#shell/windows/ifStillHere.ts";

/** The camp that belongs to a type of ranking. The number of the last camp's ranking does not follow the others. */
export const campOf = (type: number): number => (type === 19 ? 6 : type - 11);

/** Opens the rewards for the first players in a ranking. */
export function openRewards(type: number): void {
  net.GetFirstRankFirstData(
    type,
    ifStillHere(({ playerData }) => openScreen("KingRankRewardView", [playerData, type])),
  );
}

interface BoxReward {
  race: number;
  rewardid: number;
}

const plainColor = 0xd9e6f6;

/** The rewards for the kings of the camps that can be taken, and the kings' colours. */
export class KingRankData {
  private static readonly rewards: BoxReward[] = [];

  static addCanReward(text: string): void {
    const reward: BoxReward | null = valueOf(text);
    if (reward?.race) {
      this.rewards.push(reward);
      EventMgr.dispatch(GameEvent.KING_RANK_REWARD_UP);
    }
    this.checkRed();
  }

  static checkRed(): void {
    const taken: Record<number, number[] | undefined> = MyData.user.json.kingBoxReward ?? {};
    const isWaiting = ({ race, rewardid }: BoxReward) => !taken[race]?.includes(rewardid);
    for (const race of new Set(this.rewards.map((reward) => reward.race)))
      RedMgr.updateValue(
        `V_KING_RANK_${race}`,
        this.rewards.some((reward) => reward.race === race && isWaiting(reward)),
      );
  }

  /** The colour of a king's messages in the chat, by camp. */
  static getChatColor(id: number): number {
    return JsonTableMgr.getByKey(ConfigType.kingTitle, id)?.colour ?? plainColor;
  }
}
register("KingRankData", KingRankData);
declare module "#declarations/classes.ts" {
  interface Classes {
    KingRankData: typeof KingRankData;
  }
}
