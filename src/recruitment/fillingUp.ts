import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { system } from "#engine/device.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { amountOf } from "#services/money/accounts.ts";
import { lang } from "#shell/start/lang.ts";

/** Dialogs for players who have some tickets for ten draws, but not all. They can pay for the missing ones. */

type Price = readonly [kind: number, id: number, amount: number];

export interface FillingUp {
  /** The price of ten draws in tickets, and in the currency that can replace them. */
  tickets: Price;
  money: Price;
  /** The price of the missing tickets. */
  price: number;
}

/** The page of the recharge screen that sells gold bars. */
const goldBars = 2;

const black = (value: number) => `[color=#000000]${value}[/color]`;
const short = "当前|不足[color=#FF3737]10[/color]。";

/** The name of the ten draws, and the price to show if the player has enough tickets by now. */
interface TenDraws {
  name: string;
  price: number;
}

function ask(
  { tickets, money, price }: FillingUp,
  question: string,
  onConfirm: () => void,
  ten: TenDraws = { name: "十连抽卡", price },
): void {
  openScreen(WindowType.TipsFrameView, {
    title: lang(842),
    type: 2,
    gridId: 1,
    rendertype: 1,
    money1: tickets,
    money2: money,
    content: [short + question, `确定花费|${black(ten.price)}继续本次${ten.name}？`],
    onConfirm,
  });
}

/**
 * Asks for a confirmation before gold bars replace missing tickets. Does not check whether the player has enough gold
 * bars.
 */
export function askBeforeFillingUp(filling: FillingUp, onConfirm: () => void, ten?: TenDraws): void {
  const question = `确定花费|${black(filling.price)}，继续本次${ten?.name ?? "十连抽卡"}？`;
  ask(filling, question, onConfirm, ten);
}

/** Asks whether the player wants to pay for the missing tickets. */
export function askToFillUp(filling: FillingUp, onConfirm: () => void): void {
  if (Number(amountOf(filling.money[1])) < filling.price) TipsViewSystem.show("资源不足");
  askBeforeFillingUp(filling, onConfirm);
}

/**
 * Called if the player can't pay for ten draws. Players with some of the tickets can buy gold bars; others only see a
 * message.
 */
export function tellShortage(filling: FillingUp | undefined): void {
  if (!filling || system() === "iOS") return TipsViewSystem.show("资源不足");
  ask(filling, `当前需要|${black(filling.price)}补足，是否前往充值？`, () =>
    openScreen(WindowType.RechargeView, goldBars),
  );
}

/** The price in gold bars for a missing high contract. */
const contractPrice = 200;

/** What is needed to complete ten high contracts. Undefined if the player has none or enough. */
export function fillingUpHigh(): FillingUp | undefined {
  const contracts = Number(amountOf(MoneyType.gaojiheyue));
  if (!contracts || contracts >= 10) return undefined;
  return {
    tickets: [30_000, MoneyType.gaojiheyue, 10],
    money: [10_000, MoneyType.DIADOM, 1800],
    price: contractPrice * (10 - contracts),
  };
}
