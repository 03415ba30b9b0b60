import { ConfigType } from "#declarations/ConfigType.ts";
import { SUMMON_TYPE } from "#declarations/heroes.ts";
import { ShowItemType } from "#declarations/items.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { amountOf } from "#services/money/accounts.ts";
import { MoneyService } from "#services/money/MoneyService.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { baseRowOf, isSingle } from "./drawKinds.ts";
import { fillingUpHigh } from "./fillingUp.ts";
import { RecruitmentData } from "./RecruitmentData.ts";
import { SummonData } from "./SummonData.ts";

/** The price of a draw, as buttons show it. */
export interface DrawPrice {
  /** The currency or item. */
  id: number;
  count: number;
  isEnough: boolean;
  /** Whether ten draws cost as much as nine. This is only the case for gold bars. */
  isDiscounted?: boolean;
  /** Whether the draws cost half of that. */
  isHalf?: boolean;
}

const highRow = 2;

/** Returns the first kind of payment for which the player has enough. If there is none, returns the last kind. */
function priceOf(row: number, draws: 1 | 10): DrawPrice | undefined {
  const { costOrder, tenthCost } = JsonTableMgr.getByKey(ConfigType.DrawBase, row) ?? {};
  const prices = readDropText(costOrder).map(({ type, itemID, count }): DrawPrice => {
    const isDiscounted = draws === 10 && type === ShowItemType.ItemType_1 && Number(tenthCost) > 0;
    const isHalf = isDiscounted && RecruitmentData.inst().isHalfPrice;
    const price = isDiscounted ? Number(tenthCost) / (isHalf ? 2 : 1) : draws * count;
    return { id: itemID, count: price, isEnough: Number(amountOf(itemID)) >= price, isDiscounted, isHalf };
  });
  return prices.find(({ isEnough }) => isEnough) ?? prices.at(-1);
}

/** The price of ten high draws. Contracts are used first, and gold bars replace the missing ones. */
function priceOfTenHigh(): DrawPrice | undefined {
  const contracts = Number(amountOf(MoneyType.gaojiheyue));
  if (!contracts || contracts >= 10) return priceOf(highRow, 10);
  const isEnough = MoneyService.instance.CanDraw(highRow, 1);
  return { id: MoneyType.gaojiheyue, count: contracts, isEnough };
}

const free = (id = 0): DrawPrice => ({ id, count: 0, isEnough: true });

/** The price for repeating a draw. Undefined for kinds whose screens show no price. */
export function againPrice(kind: number): DrawPrice | undefined {
  const draws = isSingle(kind) ? 1 : 10;
  const ticket = (id: number): DrawPrice => ({
    id,
    count: draws,
    isEnough: Number(amountOf(id)) >= draws,
  });
  switch (kind) {
    case SUMMON_TYPE.HIGH_1:
      return MyData.DrawInfo?.advancedFree
        ? free(JsonTableMgr.getByKey(ConfigType.summon3, kind)?.item)
        : priceOf(highRow, 1);
    case SUMMON_TYPE.HIGH_10:
      return priceOfTenHigh();
    case SUMMON_TYPE.BRAKVANE_1:
    case SUMMON_TYPE.BRAKVANE_10:
      return ticket(MoneyType.wangpaiheyue);
    case SUMMON_TYPE.LIMIT_1:
    case SUMMON_TYPE.LIMIT_10:
      return ticket(serviceNamed("ActivityService").getLimitItemId());
  }
  const row = baseRowOf[kind];
  return row ? priceOf(row, draws) : undefined;
}

/** The same for the pages of the career recruitment, which also know when the next free draw starts. */
export function careerPrice(kind: number): DrawPrice | undefined {
  if (kind === SUMMON_TYPE.NORMAL_1 && SummonData.inst().GetTime1() <= 0)
    return free(JsonTableMgr.getByKey(ConfigType.summon1, kind)?.item);
  const price = againPrice(kind);
  const filling = kind === SUMMON_TYPE.HIGH_10 ? fillingUpHigh() : undefined;
  if (!price || !filling) return price;
  return { ...price, isEnough: Number(amountOf(filling.money[1])) >= filling.price };
}
