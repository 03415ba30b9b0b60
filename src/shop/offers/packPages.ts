import type { WeekWelfareView as layout } from "#assets/ui/ActivityWonderfulView/packs.ts";
import { askChallenge, type Challenge } from "#activities/bossChallenge/stage.ts";
import { activityPageOf } from "#activities/pages/ActivityPage.ts";
import { redNewType } from "#declarations/activities.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { day, midnight, monday, nextMonth } from "#declarations/days.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { system } from "#engine/device.ts";
import { net } from "#net/net.ts";
import type { HPGetActivity111Info, HPGetActivity404InfoRet, HPSuperGifts } from "#schema/Activity_proto.ts";
import { code } from "#schema/HP_proto.ts";
import type { EventName } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { getMoneyByPayID } from "#shell/util/tableLookups.ts";
import { GiftPackRow, type Pack, PackRow } from "./PackRow.ts";

/** What differs between the pages of packs. */
interface Shelf<Info> {
  /** Requests how many packs are left. */
  info: (...callback: any[]) => void;
  /** Claims a free pack, or one that was paid for. */
  reward: (id: number, ...callback: any[]) => void;
  packs(info: Info): Omit<Pack, "claim">[];
  /** When the packs can be bought again. If it is undefined, that is at the end of the activity. */
  renewal?(now: number): number;
  /** The currencies shown at the top. */
  money?: readonly number[];
  /** The server's flag for free packs. */
  flag?: redNewType;
}

/**
 * Makes the class of a page that sells packs. Each can be bought a few times. On Apple's devices only the free ones
 * are shown.
 */
export function packPage<Info>(
  address: string,
  { info, reward, packs, renewal, money = [], flag }: Shelf<Info>,
) {
  return class extends activityPageOf<typeof layout, Info>(address) {
    protected override readonly question = info;
    protected override readonly news: readonly EventName[] = [
      code.DATA_NOTIFY_S,
      GameEvent.rechargeDataResult,
    ];
    private renewsAt?: number;

    protected override createChildren(): void {
      this.itemList.itemRenderer = PackRow;
    }

    override get money(): readonly number[] {
      return money;
    }

    override get endTime(): number {
      this.renewsAt ??= renewal?.(MyData.serverTime);
      return this.renewsAt ?? super.endTime;
    }

    override onHide(): void {
      super.onHide();
      this.renewsAt = undefined;
    }

    protected override draw(state: Info): void {
      this.renewsAt = renewal?.(MyData.serverTime);
      const all = packs(state);
      const isFree = all.some(({ price, left }) => !price && left > 0);
      if (flag) this.lightDot(flag, isFree);
      // The cheapest one that the player can still buy
      const next = all.find(({ price, left, isPaid }) => price && left > 0 && !isPaid);
      this.itemList.data = all
        .filter(({ price }) => !price || system() !== "iOS")
        .map((pack) => ({
          ...pack,
          isRecommended: pack === next,
          claim: () => this.claim(reward, pack.id),
        }));
    }
  };
}

type Table = "activity106" | "activity303" | "activity304" | "activity305";

/**
 * Makes the packs from a table. The answer has the numbers left as a text like "1_3,2_0", in the order of the table.
 */
const fromTable =
  (table: Table) =>
  ({ leftIdTimes, hasRewardId }: HPSuperGifts): Omit<Pack, "claim">[] => {
    const left = leftIdTimes.split(",").map((entry) => Number(entry.split("_")[1] ?? 0));
    return (JsonTableMgr.getList(ConfigType[table]) ?? []).map(
      ({ id, name, reward, price, goodsid }, place) => ({
        id,
        name,
        reward,
        price: Number(price),
        goodsId: goodsid,
        left: left[place] ?? 0,
        isPaid: hasRewardId.includes(id),
      }),
    );
  };

const ranks = ["新手礼包", "高级礼包", "至尊礼包"];

register(
  "DailyWelfareView",
  class extends packPage<HPSuperGifts>("ActivityWonderfulView/DailyWelfareView", {
    info: net.GetSuperGiftsDayinfo,
    reward: net.GetSuperGiftsDayReward,
    packs: (info) =>
      fromTable("activity303")(info).map((pack, place) => ({
        ...pack,
        name: `${ranks[place] ?? ""} ${pack.name}`.trim(),
      })),
    renewal: (now) => midnight(now) + day,
  }) {
    protected override createChildren(): void {
      this.itemList.itemRenderer = GiftPackRow;
    }
  },
);

register(
  "WeekWelfareView",
  packPage<HPSuperGifts>("ActivityWonderfulView/WeekWelfareView", {
    info: net.GetSuperGiftsWeekinfo,
    reward: net.GetSuperGiftsWeekReward,
    packs: fromTable("activity304"),
    flag: redNewType.activity304,
    renewal: (now) => monday(now) + 7 * day,
  }),
);

register(
  "MonthWelfareView",
  packPage<HPSuperGifts>("ActivityWonderfulView/MonthWelfareView", {
    info: net.GetSuperGiftsMonthinfo,
    reward: net.GetSuperGiftsMonthReward,
    packs: fromTable("activity305"),
    flag: redNewType.activity305,
    renewal: nextMonth,
  }),
);

register(
  "NewPlayerWelfareView",
  packPage<HPSuperGifts>("ActivityWonderfulView/NewPlayerWelfareView", {
    info: net.GetTimelimitGiftsInfo,
    reward: net.GetTimelimitGiftsAward,
    packs: fromTable("activity106"),
    flag: redNewType.activity106,
  }),
);

/** The kind of the request for the free packs of a new server. */
const serverPack = 5;
const money = [MoneyType.GOLD, MoneyType.DIADOM];

register(
  "SuperGiftActivityView2",
  packPage<HPGetActivity111Info>("ActivityTimeView/SuperGiftActivityView2", {
    money,
    info: net.GetActivity111Info,
    reward: (id, ...callback) => net.extraClientSend(serverPack, id, ...callback),
    packs: ({ activity111GiftInfo: bought }) =>
      (JsonTableMgr.getList(ConfigType.activity111) ?? []).map(
        ({ id, name, award, price, limit, goodsId }) => {
          const { num = 0 } = bought.find(({ giftId }) => String(giftId) === goodsId) ?? {};
          return { id, name, reward: award, price, goodsId, left: limit - num, isPaid: false };
        },
      ),
  }),
);

// How many of these the player has bought this week is in the player's record
register(
  "SuperGiftActivityView",
  class extends packPage<object>("ActivityTimeView/SuperGiftActivityView", {
    money,
    info: (callback, owner) => callback.call(owner, {}),
    reward: (_id, ...callback) => net.extraClientSend(serverPack, serverPack, ...callback),
    packs: () =>
      (JsonTableMgr.getList(ConfigType.activity5) ?? []).map(({ id, name, award: reward, pay, limit }) => {
        const price = getMoneyByPayID(pay) ?? 0;
        const bought = MyData.user.json.limitActivity?.packs?.[id] ?? 0;
        return { id, name, reward, price, goodsId: String(pay), left: limit - bought, isPaid: false };
      }),
  }) {
    static readonly isPaid = true;
    protected override readonly news = [GameEvent.limitActivityDataResult];
  },
);

// Packs on other pages of an activity. All of them cost money

interface Bought {
  buyRechargeData: readonly { id: number; num: number }[];
}

function registerPacks<Info extends Bought>(
  page: string,
  table: "activity402Gift" | "activity404Gift",
  info: Shelf<Info>["info"],
  stageOf: (info: Info) => number,
): void {
  const packs = (state: Info) =>
    (JsonTableMgr.getList(ConfigType[table]) ?? [])
      .filter(({ stageId }) => stageId === stageOf(state))
      .map(({ id, name, award, price, limit, goodsId }) => {
        const { num = 0 } = state.buyRechargeData.find((one) => one.id === id) ?? {};
        return { id, name, reward: award, price, goodsId, left: limit - num, isPaid: false };
      });
  const Page = packPage<Info>(`ActivityGroup/${page}`, { info, reward: () => {}, packs });
  register(
    page,
    class extends Page {
      static readonly isPaid = true;
    },
  );
}

registerPacks<HPGetActivity404InfoRet>("ChooseHerosShop", "activity404Gift", net.GetActivity404Info, () => 1);
registerPacks<Challenge>("ActivChallengeGift", "activity402Gift", askChallenge, ({ stageId }) => stageId);
