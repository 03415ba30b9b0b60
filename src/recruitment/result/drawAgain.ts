/*
 * Repeats a draw of a given kind from the window with its results. `drawAgain` checks the room for
 * heroes and then picks a function from `ways` by kind. That function checks whether the player
 * can pay, asks about mixing currencies where needed, and hands `begin` a function that sends the
 * request. The caller can thus prepare its window right before sending, and nothing is prepared
 * when a check fails.
 */
import { SUMMON_TYPE } from "#declarations/heroes.ts";
import { ShopType } from "#declarations/shops.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { hasHeroRoom } from "#home/tips/heroes.ts";
import { net } from "#net/net.ts";
import { amountOf } from "#services/money/accounts.ts";
import { MoneyService } from "#services/money/MoneyService.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { baseRowOf, isSingle } from "../drawKinds.ts";
import { againPrice } from "../drawPrices.ts";
import { askToFillUp, fillingUpHigh, tellShortage } from "../fillingUp.ts";
import { RecruitmentService } from "../RecruitmentService.ts";
import { fillingUpWishes, tellWishShortage } from "./chosenHero.ts";
import { showChosen } from "./showDrawn.ts";

const { HIGH_10, BRAKVANE_1, BRAKVANE_10, LIMIT_1, LIMIT_10, CHOSE_1, CHOSE_10 } = SUMMON_TYPE;

/** Sends the request. */
type Begin = (ask: () => void) => void;

const limitedRecruitment = 108;
const campRow = 5;

/**
 * Tells the player about a shortage itself, so callers only have to stop when it returns false.
 */
const canDraw = (row: number, kind: number) => {
  const isEnough = MoneyService.instance.CanDraw(row, isSingle(kind) ? 0 : 1);
  if (!isEnough) TipsViewSystem.show("资源不足");
  return isEnough;
};

/** Repeats a draw if the player has enough room for the heroes and can pay. */
export function drawAgain(kind: number, begin: Begin): void {
  if (!hasHeroRoom(isSingle(kind) ? 1 : 10)) return;
  // A kind without an entry in `ways` does nothing; `canDrawAgain` tells beforehand whether there
  // is one.
  ways[kind]?.(begin, kind);
}

function drawCareer(begin: Begin, kind: number): void {
  if (canDraw(baseRowOf[kind]!, kind)) begin(() => net.randomCard(kind));
}

function drawTenHigh(begin: Begin): void {
  const filling = fillingUpHigh();
  const ask = () => begin(() => net.randomCard(HIGH_10));
  const isEnough = !filling && againPrice(HIGH_10)?.isEnough;
  // The price on the button can be enough even if `CanDraw` refuses, so a shortage is reported
  // only when both fail. When currencies have to be mixed, `CanDraw` alone decides.
  if (!isEnough && !MoneyService.instance.CanDraw(baseRowOf[HIGH_10]!, 1)) return tellShortage(filling);
  if (filling) askToFillUp(filling, ask);
  else ask();
}

function drawFromCamp(begin: Begin, kind: number): void {
  if (!canDraw(campRow, kind)) return;
  // Camp 1 is used when no camp has been chosen.
  begin(() => net.GetSpecialCard(kind, RecruitmentService.instance.brakvaneCamp ?? 1, "0", 0));
}

function drawLimited(begin: Begin, kind: number): void {
  const activities = serviceNamed("ActivityService");
  if (!activities.getDynamicActivityConfigById(limitedRecruitment)) return;
  const ticket = activities.getLimitItemId();
  // Nine tickets are too few for ten draws: the shop opens instead, and `begin` is not called.
  if (Number(amountOf(ticket)) < (kind === LIMIT_1 ? 1 : 10))
    openScreen(WindowType.ShopBuyTipView, ticket, ShopType.VIRTUAL_SHOP, 0);
  else begin(() => activities.sendRecruitLimitActivity(kind === LIMIT_1 ? 1 : 2));
}

function drawChosen(begin: Begin, kind: number): void {
  const isTen = kind === CHOSE_10;
  const ask = () => net.GetActivity404Draw(MyData.Activity404info?.chooseId ?? 0, isTen ? 1 : 0, showChosen);
  if (!MoneyService.instance.CanDraw404(isTen ? 1 : 0)) return tellWishShortage(isTen ? 10 : 1);
  // With 7 tokens the player is first asked to fill up the missing ones. With none, or with ten or
  // more, there is nothing to mix and the request goes out directly.
  const filling = isTen ? fillingUpWishes() : undefined;
  if (filling) askToFillUp(filling, () => begin(ask));
  else begin(ask);
}

/** The kinds of draws that can be repeated from their results. */
const ways: Readonly<Record<number, (begin: Begin, kind: number) => void>> = {
  ...Object.fromEntries(Object.keys(baseRowOf).map((kind) => [kind, drawCareer])),
  [HIGH_10]: drawTenHigh,
  [BRAKVANE_1]: drawFromCamp,
  [BRAKVANE_10]: drawFromCamp,
  [LIMIT_1]: drawLimited,
  [LIMIT_10]: drawLimited,
  [CHOSE_1]: drawChosen,
  [CHOSE_10]: drawChosen,
};

/**
 * Reads the same table as `drawAgain`, so a kind added to `ways` becomes repeatable in both
 * places.
 */
export const canDrawAgain = (kind: number): boolean => kind in ways;
