/*
 * Starts a career draw in two stages: beginCareerDraw checks for a running draw, hero room and
 * payment, in that order, and sendCareerDraw sends the request. Between them there may be a
 * question, either about the half price or about paying for missing contracts.
 */
import { SUMMON_TYPE } from "#declarations/heroes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { hasHeroRoom } from "#home/tips/heroes.ts";
import { net } from "#net/net.ts";
import { MoneyService } from "#services/money/MoneyService.ts";
import { lang } from "#shell/start/lang.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import { baseRowOf, isSingle } from "../drawKinds.ts";
import { careerPrice } from "../drawPrices.ts";
import { askToFillUp, fillingUpHigh, tellShortage } from "../fillingUp.ts";
import { RecruitmentService } from "../RecruitmentService.ts";

const { HIGH_1, HIGH_10, FRIENDSHIP_1, FRIENDSHIP_10 } = SUMMON_TYPE;

/** Sends the request. */
export function sendCareerDraw(kind: SUMMON_TYPE): void {
  const service = RecruitmentService.instance;
  service.careerWorking = true;
  service.careerType = kind;
  net.randomCard(kind);
}

/** Opens the offer for the first payment, if the player has never paid. */
const offerFirstRecharge = () => serviceIfLoaded("ActivityService")?.openFirstRechargeView();

/** Draws heroes if the player has enough room for them and can pay. */
export function beginCareerDraw(kind: SUMMON_TYPE): void {
  const service = RecruitmentService.instance;
  if (service.careerWorking) return TipsViewSystem.show(lang(3003));
  if (!hasHeroRoom(isSingle(kind) ? 1 : 10)) return;
  const filling = kind === HIGH_10 ? fillingUpHigh() : undefined;
  const price = careerPrice(kind);
  // With 1 to 9 contracts, the price's own flag compares gold bars alone, so it is ignored here
  // and CanDraw decides about the payment.
  const isEnough = !filling && price?.isEnough;
  if (!isEnough && !MoneyService.instance.CanDraw(baseRowOf[kind]!, isSingle(kind) ? 0 : 1)) {
    if ([FRIENDSHIP_1, FRIENDSHIP_10].includes(kind)) return TipsViewSystem.show("友情点不足");
    tellShortage(filling);
    // Not offered if some contracts are held, because tellShortage can then ask about recharging
    // itself.
    if ([HIGH_1, HIGH_10].includes(kind) && !filling) offerFirstRecharge();
    return;
  }
  // Must be set before the dialog opens, because TenDrawsTips looks up its price by this kind.
  service.careerType = kind;
  if (price?.isHalf && isEnough && !service.careerNoTip) return openScreen(WindowType.TenDrawsTips);
  if (filling) askToFillUp(filling, () => sendCareerDraw(kind));
  else sendCareerDraw(kind);
}
