import { ConfigType } from "#declarations/ConfigType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { Button } from "#kit/Button.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import type { SlotBoard } from "./SlotBoard.ts";

/** The id of super weapon number 1 is this number plus 1. */
const beforeFirst = 999_999;
const none = "FightReady/noWeapon";

/** Lets the player choose the super weapon of a lineup. */
export function chooseWeapon(board: SlotBoard): void {
  const onSelected = (id: number) => (board.weapon = { card: { defId: 0, id } });
  FairyGUI.open([WindowType.SelectWeaponView, { weaponID: board.weapon?.card.id ?? -1, onSelected }]);
}

/** Shows the lineup's super weapon on its button. */
export function showWeapon(button: Button, { weapon }: SlotBoard): void {
  const number = Number(weapon?.card.id ?? 0) - beforeFirst;
  button.icon = JsonTableMgr.getByKey(ConfigType.godWeapon, number)?.icon ?? none;
}
