import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { system } from "#engine/device.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { amountOf } from "#services/money/accounts.ts";
import { lang } from "#shell/start/lang.ts";

/** Questions to a player who has some tickets for ten draws and may pay for the missing ones. */

type Price = readonly [kind: number, id: number, amount: number];

export interface FillingUp {
  /** What ten draws cost in tickets, and in what makes up for them. */
  tickets: Price;
  money: Price;
  /** What the missing ones cost. */
  price: number;
}

/** The page of the recharge screen that sells gold bars. */
const goldBars = 2;

const black = (value: number) => `[color=#000000]${value}[/color]`;
const short = "当前|不足[color=#FF3737]10[/color]。";

/** How ten draws are called, and what is asked for them when there are tickets enough by now. */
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

/** Asks before gold bars fill up the tickets of ten draws, whether there are enough of them or not. */
export function askBeforeFillingUp(filling: FillingUp, onConfirm: () => void, ten?: TenDraws): void {
  const question = `确定花费|${black(filling.price)}，继续本次${ten?.name ?? "十连抽卡"}？`;
  ask(filling, question, onConfirm, ten);
}

/** Whether the player wants to pay for the missing ones. */
export function askToFillUp(filling: FillingUp, onConfirm: () => void): void {
  if (Number(amountOf(filling.money[1])) < filling.price) TipsViewSystem.show("资源不足");
  askBeforeFillingUp(filling, onConfirm);
}

/** Ten draws cannot be paid. Whoever has some of the tickets is led to more gold bars, others are told. */
export function tellShortage(filling: FillingUp | undefined): void {
  if (!filling || system() === "iOS") return TipsViewSystem.show("资源不足");
  ask(filling, `当前需要|${black(filling.price)}补足，是否前往充值？`, () =>
    openScreen(WindowType.RechargeView, goldBars),
  );
}

/** The gold bars that stand in for a missing high contract. */
const contractPrice = 200;

/** What fills up high contracts to ten, for a player who has at least one and too few. */
export function fillingUpHigh(): FillingUp | undefined {
  const contracts = Number(amountOf(MoneyType.gaojiheyue));
  if (!contracts || contracts >= 10) return undefined;
  return {
    tickets: [30_000, MoneyType.gaojiheyue, 10],
    money: [10_000, MoneyType.DIADOM, 1800],
    price: contractPrice * (10 - contracts),
  };
}
