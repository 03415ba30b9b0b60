/*
 * Draws the map row by row and handles taps on planets. A row picks the cells for its width and
 * gives each an index and its data; the cell derives its state from the ship's position in the
 * course. That state decides the look and what a tap does: enter the black hole, open a healing or
 * revival window, start a fight, or nothing.
 */
import { waysOf } from "#assets/ui/ExpeditionViewnew/places.ts";
import type { StageGroup as rowLayout, StageItem as layout } from "#assets/ui/ExpeditionViewnew/planets.ts";
import { FightService } from "#battle/fights/FightService.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import {
  canReach,
  isBoss,
  isChapterEnd,
  planetKinds,
  PlanetEvent,
  rowOf,
  widthOf,
} from "#declarations/planets.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { PagesOf } from "#kit/layout/layout.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { PlanesEvent, PlanesEventInfo } from "#schema/Planes_proto.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { isOver, standsAt } from "./course.ts";

/** A planet on the map, with its event. */
interface ChartedPlanet extends PlanesEventInfo {
  /**
   * Comes from the row, as the event itself doesn't carry it; the planets of a row share this id.
   */
  planesId: number;
}

const { start, heal, fight, revival, boss, lastBoss } = PlanetEvent;

const pictures: Readonly<Record<number, string>> = {
  [heal]: "star_recover_png",
  [revival]: "star_revive_png",
  [boss]: "star_Boss_png",
  [lastBoss]: "star_Boss_png",
};
const withPower: readonly PlanetEvent[] = [fight, boss, lastBoss];

/** How a planet is shown. Undefined for planets that the ship has left out. */
function stateOf({ planesId, eventId, isChoose }: ChartedPlanet): PagesOf<typeof layout>["c1"] | undefined {
  const [here] = standsAt();
  // With the ship on 5, planet 6 is next and 7 is far. This comes before the boss check, so a boss
  // ahead looks like other planets and turns into a hole once it is reached.
  if (planesId > here) return planesId === here + 1 ? "next" : "far";
  if (isBoss(eventId)) return isOver() ? "over" : "hole";
  if (!isChoose) return undefined;
  // The ship is never shown on the black hole itself.
  const isHere = planesId === (isChapterEnd(here) && !isOver() ? here - 1 : here);
  if (eventId === start) return isHere ? "begin" : "begun";
  return isHere ? "here" : "passed";
}

/** A planet of the route. */
export class StageItem extends cellOf<typeof layout, ChartedPlanet>() {
  protected override createChildren(): void {
    this.ui.on("touchTap", this.onTap, this);
  }

  protected override onUIAdded(): void {
    super.onUIAdded();
    // Bound while the cell is on the stage and removed with it, so that cells taken off the map
    // don't keep reacting.
    EventMgr.addEventListener("SHIPFLYPREPARE", () => (this.ship.visible = false), this);
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    EventMgr.removeEvents(this);
  }

  protected override dataChanged(): void {
    const { data, index } = this;
    const state = data && stateOf(data);
    this.ui.visible = Boolean(state);
    if (!state) return;
    const { planesId, eventId, combat } = data;
    // Undoes the hiding before a flight, as the same cell can be filled again afterwards.
    this.ship.visible = true;
    this.pages.c1 = state;
    this.near.visible = canReach(...standsAt(), planesId, index);
    // Gives a planet the same picture at each redraw. A row has up to three places, so row 2,
    // index 1 yields 3 * 2 + 1 = 7, and neighbours get consecutive numbers. The remainder plus one
    // lies between 1 and planetKinds.
    const kind = ((3 * rowOf(planesId) + index) % planetKinds) + 1;
    this.star.url = pictures[eventId] ?? `ui://ExpeditionViewnew/ui_xqdz_qt${kind}`;

    // A fight that comes next shows its power and a healing planet its name, while a far planet
    // shows neither.
    const isNamed = eventId === start || state === "next" || state === "passed";
    const isMeasured = isNamed && withPower.includes(eventId);
    this.pages.c2 = isMeasured ? "power" : isNamed ? "name" : "nothing";
    this.defname.text = JsonTableMgr.getByKey(ConfigType.planesEvent, eventId)?.desc ?? "起点";
    this.fightvalue.text = `战力 ${Number(combat)}`;
  }

  private onTap(): void {
    const { index, data } = this;
    const { planesId, eventId, unitId } = data;
    const spot = [index, planesId];
    if (this.pages.c1 === "hole") {
      // The order matters: the first event sets the target in the course, and the second starts
      // the flight to that target.
      EventMgr.dispatch("ExpeditionBattleEvent", spot);
      EventMgr.dispatch("FLYTOBLACKHOLE");
    }
    // Taps on far, passed or present planets end here silently. In the next row, a planet out of
    // reach gets a notice instead.
    if (this.pages.c1 !== "next") return;
    if (!canReach(...standsAt(), planesId, index))
      TipsViewSystem.show("只能探索相邻的星球，飞船无法送你达到过于遥远的星球");
    else if (eventId === heal) FairyGUI.open([WindowType.ExpeditionRecoverView, index, spot]);
    else if (eventId === revival) FairyGUI.open([WindowType.ExpeditionReviveView, 0, spot, index]);
    else FightService.instance.StarBattle(unitId, index, "0", data, spot);
  }
}

type Place = "n1_1" | "n2_1" | "n2_2" | "n3_1" | "n3_2" | "n3_3";

/** A row of planets. */
export class StageGroup extends cellOf<typeof rowLayout, PlanesEvent | null, Place>() {
  n1_1 = onChild(StageItem);
  n2_1 = onChild(StageItem);
  n2_2 = onChild(StageItem);
  n3_1 = onChild(StageItem);
  n3_2 = onChild(StageItem);
  n3_3 = onChild(StageItem);

  protected override dataChanged(): void {
    if (!this.data) return;
    const { planesId, PlanesEventInfo: events } = this.data;
    const width = widthOf(planesId) as 1 | 2 | 3;
    this.pages.width = `${width}`;
    this.ways.url = `ui://ExpeditionViewnew/${waysOf(rowOf(planesId))}`;
    for (const [index, event] of events.entries()) {
      // The name is built from width and place: width 2 and index 1 give n2_2. A row must not have
      // more events than its width, as there is no field n2_3.
      const planet = this[`n${width}_${index + 1}` as Place];
      // The index is set before the data, because dataChanged uses it for the reach and the
      // picture.
      planet.index = index;
      planet.data = { ...event, planesId };
    }
  }
}
