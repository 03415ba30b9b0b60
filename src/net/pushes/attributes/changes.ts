import { GameEvent } from "#declarations/GameEvent.ts";
import type { PlayerInfo } from "#schema/Player_proto.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { EventMgr, type EventName } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import type { PlayerExtras, UserData } from "#shell/start/UserData.ts";

/** Stores the new value of an attribute in the player's state and sends an event. */
export type Change = (value: string, user: UserData) => void;

// Functions for the most common changes

function tellOf(event: EventName | undefined): void {
  if (event) EventMgr.dispatch(event);
}

export function numberOf(text: string): number {
  const number = Number(text);
  if (Number.isNaN(number)) throw new Error("A number was expected");
  return number;
}

type NumberField = { [Name in keyof UserData]: UserData[Name] extends number ? Name : never }[keyof UserData];

/** A number of the player's record. */
export const number =
  (name: NumberField, event: EventName | undefined = GameEvent.resourceResult): Change =>
  (value, user) => {
    user[name] = numberOf(value);
    tellOf(event);
  };

/** An amount that may be too large for an exact number. */
export const money =
  (name: "money" | "diamond" | "diamond2"): Change =>
  (value, user) => {
    user[name] = Uint64.parseUInt64(value);
    tellOf(GameEvent.resourceResult);
  };

/** A whole block of the player's `json`. `before` runs before the event is sent. */
export const block =
  (name: string, event?: EventName, before?: () => void): Change =>
  (value, user) => {
    Object.assign(user.json, { [name]: JSON.parse(value) });
    before?.();
    tellOf(event);
  };

/** A number in the player's `jsonExt`. */
export const extra =
  (name: keyof PlayerExtras, event?: EventName): Change =>
  (value, user) => {
    Object.assign(user.jsonExt, { [name]: numberOf(value) });
    tellOf(event);
  };

/** A field of the record that was sent at the login. */
export const info =
  (name: keyof PlayerInfo, event?: EventName): Change =>
  (value) => {
    Object.assign(MyData.PlayerInfo, { [name]: JSON.parse(value) });
    tellOf(event);
  };

/** Stores nothing and only sends an event. */
export const tell =
  (event: EventName): Change =>
  () =>
    tellOf(event);

/** The same, with the number as data. */
export const tellNumber =
  (event: EventName): Change =>
  (value) =>
    EventMgr.dispatch(event, numberOf(value));

/** Checks what the player can get after reaching a new level or stage. */
export function checkProgress(): void {
  serviceIfLoaded("NewGodWeaponService")?.checekGodWeaponRed();
  serviceIfLoaded("DailyTaskService")?.checkRed();
}
