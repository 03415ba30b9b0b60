import type { DailyRecharge } from "#declarations/shops.ts";

type ById<Value> = Record<number, Value | undefined>;
/** The ids of what was claimed. */
type Claimed = Readonly<Record<number, unknown>>;

/** What the player has done today, by the counters of `taskType`, and the tasks whose reward was claimed. */
interface Deeds {
  idMap?: Claimed;
  /** How often something is still free today. */
  left?: Readonly<Record<string, number>>;
  readonly [counter: string]: number | Claimed | undefined;
}

/** Blocks that several features read. */
declare module "#shell/start/UserData.ts" {
  interface PlayerBlocks {
    // The player
    clientSetting?: Record<string, string>;
    modifNicknameCount?: number;
    headIDMap?: number[];
    /** When frames and bubbles expire, in seconds; 0 for never. */
    picframe?: ById<number>;
    chatBubble?: { currBubble: number; bubbleMap: ById<number> };
    titleInfo?: { current_title?: number; get_titles?: number[] };
    appearance?: { wear: number; activations: number[] };
    friendSys?: { actionPowerTime?: number; searchTreasureTime?: number };
    /** 0 for each ranking in which the player has worshipped nobody today. */
    worship?: Record<"barrierRank" | "battlePowerRank" | "stageRank" | "unionRank", number>;
    unionInfo?: { hitBossMap?: Claimed };

    // Privileges and payments
    privilegeData?: ById<number>;
    rightMap?: ById<{ endTime: number }>;
    poorVIP?: { level?: number; exp?: number; opened?: number };
    recharge?: DailyRecharge & { loginMap?: ById<{ loginDays: number; rewardMap?: unknown[] } | null> };
    monthCard?: { smallCardBeginDate?: string; bigCardBeginDate?: string; bigCardGetCount?: number };
    honorWarFlag?: { isAdvanced?: boolean; exp?: number };
    getGold?: { time: number };
    quickBuyItemData?: ById<number>;
    windowsNumData?: ById<number>;
    market?: { time: number; flushNum: number };
    dailyShop?: { buyMap?: ById<number> };
    welfarePackage?: { buyMap?: ById<number> };
    singleRecharge?: { buyMap?: ById<{ buyTime: number; rewardMap?: Claimed }> };

    // Tasks and activities
    achievementTask?: ById<number> & Record<string, number | undefined>;
    dailyTask?: Deeds;
    commonTask?: Record<string, Deeds | undefined>;
    onlineReward?: { idMap?: Claimed };
    signIn?: { signInCount?: number };
    limitActivity?: ById<{ exchangeMap?: ById<number>; payMap?: Claimed }> & { packs?: ById<number> };
    /** By activity. Each has its own structure. */
    dynamicActivity?: Record<string, unknown>;
    contractEntrust?: Record<number, number>;
    pub?: { taskArr?: { tavernID: number; status: number; time: number }[] };
    stage?: unknown;

    // Heroes, draws and fights
    cardIDMap?: { getcardIDMap?: Claimed };
    gemClear?: { swapHeroID: number | string; gemType: number };
    yoke?: { reqLightList?: unknown[] };
    beStrong?: { rewardcardIDMap?: number[] };
    heroicInfo?: { times?: number; resotretime?: number };
    kingBoxReward?: ById<number[]>;
    trumpDrawBuyNum?: number;
    randomCardHalfPrice?: { randomCardHalfPriceHight10Time: number; randomCardHalfPriceHight10: number };
    draw_100_award?: unknown;
  }

  interface PlayerExtras {
    /** 1 if the player may use the debug window. */
    gmtype?: number;
    chatColour?: number;
    /** The camps in whose ranking the player comes first. */
    rankking1?: number[];
    weekActive?: number;
    topCardIDArr?: string[];
    heroMaxStart?: number;
    high10NotSpecialDrop?: number;
    mazeMaxStage?: number;
    mazeHoe?: { count: number; nextAddTime: number };
    bless?: number;
    secretaryReward?: number;
    newPlayerReward?: number;
  }
}
