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

/** There are three supplies each day. They are free during their hours and cost gold bars afterwards. */

export const supplies = (): readonly AssaultGiftRow[] => JsonTableMgr.getList(ConfigType.assaultGift) ?? [];

export function hoursOf({ time }: AssaultGiftRow): [from: number, to: number] {
  const [from, to] = time.split("_").map((text) => Number(text.split(":")[0]));
  return [from!, to!];
}

/** The present hour of the server's day. */
const hourNow = () => Math.floor((MyData.serverTime - midnight(MyData.serverTime)) / 3600);

export function statusOf(supply: AssaultGiftRow): SupplyItemStatus {
  const { DRAW, CAN_NOT_DRAW, DRAWING, EXPIRE } = SupplyItemStatus;
  if (ownSouls().dailyAwardMap[supply.id] === DRAW) return DRAW;
  const [from, to] = hoursOf(supply);
  const hour = hourNow();
  return hour < from ? CAN_NOT_DRAW : hour < to ? DRAWING : EXPIRE;
}

/**
 * Sets the red dots of the world boss: for a reward after a first kill, for a free supply, and for a challenge that
 * the player can pay for.
 */
export function checkBossRed(): void {
  const isFree = supplies().some((supply) => statusOf(supply) === SupplyItemStatus.DRAWING);
  RedMgr.updateValue("V_ARMY_DAILY", isFree);
  const isAlive = Number(MyData.worldBossData?.bossInfo?.currHp ?? 0) > 0;
  const canFight = isAlive && BagService.instance.getItemCount(MoneyType.soldierAssault) > 0;
  RedMgr.updateValue("V_SOLDIER", RedMgr.getTips("V_BTN_HISTORY_SKILL") || isFree || canFight);
}

/** Marks a supply as taken. Its items arrive in another message. */
export function takeSupply(id: number): void {
  const armySoul = (MyData.user.json.armySoul ??= {});
  (armySoul.dailyAwardMap ??= {})[id] = SupplyItemStatus.DRAW;
  tellSupplies();
}

export function tellSupplies(): void {
  EventMgr.dispatch(GameEvent.ARMY_SOUL_DAILY_GIFT_UPDATE);
  checkBossRed();
}
