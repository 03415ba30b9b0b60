import { findClass } from "#declarations/classes.ts";
import { findService } from "#shell/start/services.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import type { FightService } from "../fights/FightService.ts";
import type { FightStartInfo } from "../fights/records.ts";

/** The service that starts fights and shows their results. */
export const fights = () => findService<FightService>("FightService");

/** The run through the endless tower, whose fights follow one another. */
export const tower = () => findService<{ goOn(last: FightStartInfo): void }>("VacantService");

interface Tutorial {
  isInGuide: boolean;
  showGuide(id: number): void;
}

/** Opens a step of the tutorial. Says whether one runs now that will let the fight go on. */
export function showGuide(id: number): boolean {
  const tutorial = (findClass("GuideMgr") as unknown as { inst: Tutorial } | undefined)?.inst;
  tutorial?.showGuide(id);
  return tutorial?.isInGuide ?? false;
}

/** The door that closes over a place that is left. */
export function openDoor(): void {
  if (findClass("DoorView")) FairyGUI.open("DoorView");
}
