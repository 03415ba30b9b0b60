/*
 * Sends the requests of two activities and keeps what the wheel needs between them. The limits and
 * the price are read from the tables once, at the start, and are shared as static values. The
 * player's own state comes with the info request, and each later draw is merged into it, so the
 * info has to be requested before draws can be counted. The record of the boss challenge is not
 * stored here; its pages read it from MyData.
 */
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { done, event, paidFight, question, record } from "#net/requests/forms.ts";
import type { HPActivity403DrawRet, HPPushActivity403InfoRet } from "#schema/Activity_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { BagService } from "#services/items/BagService.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { services } from "#shell/start/services.ts";
import { log } from "#shell/util/log.ts";
import { costOfDraws } from "./costOfDraws.ts";

/** The requests of the lucky wheel (403) and of the boss challenge (402), and the state of the wheel. */
export class ActivityGroupService extends BaseService {
  static get instance(): ActivityGroupService {
    return services.get(this);
  }

  static ACTIVITY403_DAILY_FREE_TIMES = 0;
  /** How many draws a day can be paid with gold bars. */
  static ACTIVITY403_DAILY_LIMIT = 0;
  /** The price of a draw: a token, or gold bars instead. */
  static ACTIVITY_403_COST: ShowItem[] = [];

  activity403Info?: HPPushActivity403InfoRet;

  override onInit(): void {
    const base = JsonTableMgr.getByKey(ConfigType.activity403Base, 1);
    // Without the base row, both limits are 0, so the wheel offers no free or paid draws by them.
    ActivityGroupService.ACTIVITY403_DAILY_FREE_TIMES = base?.dailyFreeTimes ?? 0;
    ActivityGroupService.ACTIVITY403_DAILY_LIMIT = base?.dailyLimit ?? 0;
    ActivityGroupService.ACTIVITY_403_COST = readDropText(this.getConfig403ById(1)?.cost);
  }

  // The lucky wheel

  getConfig403ById(id: number): TableRow<"activity403"> | undefined {
    return JsonTableMgr.getByKey(ConfigType.activity403, id);
  }

  getConfig403GiftById(id: number): TableRow<"activity403Gift"> | undefined {
    return JsonTableMgr.getByKey(ConfigType.activity403Gift, id);
  }

  /** The player's present price for a number of draws. */
  get403CostByTimes(count: number): ShowItem[] | undefined {
    const cost = ActivityGroupService.ACTIVITY_403_COST;
    // There is no price for less than one draw, or while the table has given none. The check also
    // makes sure that `cost[0]` exists below.
    if (count < 1 || !cost.length) return undefined;
    // With a price of 1 token or 100 gold bars, 9 tokens and 10 draws give 9 tokens and 100 gold
    // bars.
    return costOfDraws(cost, count, BagService.instance.getItemCount(cost[0]!.itemID));
  }

  net_403Info = question(
    record(code.ACTIVITY_403_DRAWINFO, [], {}, (info) => {
      this.activity403Info = info;
    }),
  );
  net_403Draw = record(code.ACTIVITY_403_DRAW, ["num"], {}, (drawn) => this.count(drawn));
  net_403ShopInfo = question(record(code.ACTIVITY_403_SHOPINFO));

  private count({ dailyFreeTimes, dailyLimit, goodsId }: HPActivity403DrawRet): void {
    const { activity403Info: info } = this;
    // Without the info there are no entries to update.
    if (!info) return;
    Object.assign(info, { dailyFreeTimes, dailyLimit });
    const won = new Map(goodsId.map(({ id, num }) => [id, num]));
    // The number in the answer replaces the old one and is not added to it. Entries that the
    // answer does not name keep theirs.
    for (const entry of info.itemData) entry.num = won.get(entry.id) ?? entry.num;
    this.check403Red();
  }

  /** The dot shows that the single draw is free. */
  check403Red(): void {
    if (this.activity403Info) RedMgr.updateValue("V_ACTIVE_403_1", this.activity403Info.dailyFreeTimes > 0);
  }

  // The boss challenge

  net_402Info = question(event(code.ACTIVITY_402_INFO));
  net_402Fight = paidFight(code.ACTIVITY_402_FIGHT, ["activityId"], {}, () => log(lang(500)));
  net_402GetReward = done(code.ACTIVITY_402_AWARD, ["awardId"]);
  net_402GetRankReward = done(code.ACTIVITY_402_RANK_AWARD, ["activityId"]);
  net_402ShopBuy = done(code.ACTIVITY_402_SHOP_BUY, ["shopId"]);
}
register("ActivityGroupService", ActivityGroupService);
/**
 * Tells the type checker about the class that `register` adds at run time. Both have to use the
 * same name.
 */
declare module "#declarations/classes.ts" {
  interface Classes {
    ActivityGroupService: typeof ActivityGroupService;
  }
}
