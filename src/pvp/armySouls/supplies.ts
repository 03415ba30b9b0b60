import type { AssaultGiftRow } from "#assets/tables/assaultGift.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { midnight } from "#declarations/days.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { SupplyItemStatus } from "#schema/WorldBoss_proto.ts";
import { BagService } from "#services/items/BagService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { ownSouls } from "./souls.ts";

/** Three supplies a day, each free within its hours and for gold bars after them. */

export const supplies = (): readonly AssaultGiftRow[] => JsonTableMgr.getList(ConfigType.assaultGift) ?? [];

export function hoursOf({ time }: AssaultGiftRow): [from: number, to: number] {
  const [from, to] = time.split("_").map((text) => Number(text.split(":")[0]));
  return [from!, to!];
}

/** By the clock of the server's days. */
const hourNow = () => Math.floor((MyData.serverTime - midnight(MyData.serverTime)) / 3600);

export function statusOf(supply: AssaultGiftRow): SupplyItemStatus {
  const { DRAW, CAN_NOT_DRAW, DRAWING, EXPIRE } = SupplyItemStatus;
  if (ownSouls().dailyAwardMap[supply.id] === DRAW) return DRAW;
  const [from, to] = hoursOf(supply);
  const hour = hourNow();
  return hour < from ? CAN_NOT_DRAW : hour < to ? DRAWING : EXPIRE;
}

/** What calls to the boss of the server: a share in a first kill, a supply for nothing, and a fight that can be paid. */
export function checkBossRed(): void {
  const isFree = supplies().some((supply) => statusOf(supply) === SupplyItemStatus.DRAWING);
  RedMgr.updateValue("V_ARMY_DAILY", isFree);
  const isAlive = Number(MyData.worldBossData?.bossInfo?.currHp ?? 0) > 0;
  const canFight = isAlive && BagService.instance.getItemCount(MoneyType.soldierAssault) > 0;
  RedMgr.updateValue("V_SOLDIER", RedMgr.getTips("V_BTN_HISTORY_SKILL") || isFree || canFight);
}

/** Notes that one was drawn. What was in it comes by itself. */
export function takeSupply(id: number): void {
  const armySoul = (MyData.user.json.armySoul ??= {});
  (armySoul.dailyAwardMap ??= {})[id] = SupplyItemStatus.DRAW;
  tellSupplies();
}

export function tellSupplies(): void {
  EventMgr.dispatch(GameEvent.ARMY_SOUL_DAILY_GIFT_UPDATE);
  checkBossRed();
}
