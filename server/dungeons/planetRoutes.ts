import { monster } from "#assets/tables/monster.ts";
import { monsterGroup } from "#assets/tables/monsterGroup.ts";
import { chapterCount, PlanetEvent, planetAt } from "#declarations/planets.ts";
import { Planes_proto } from "#schema/schema.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { sideOfMonsters } from "#server/battle/sides.ts";
import type { Player } from "#server/core/Player.ts";
import { shuffled } from "#server/core/shuffled.ts";
import { groupFor } from "./enemies.ts";

const { heal, fight, unknown, revival, boss, lastBoss, start } = PlanetEvent;

/** The events in the rows of a chapter. Their order is random. Every route passes most of them. */
const rows: readonly (readonly PlanetEvent[])[] = [
  [start],
  [fight, fight],
  [fight, unknown, fight],
  [fight, heal],
  [fight, unknown, fight],
  [fight, revival],
  [unknown, fight, fight],
  [heal, fight],
  [boss],
];

/** The strength of the enemies: at the start of each chapter, and the increase with each row. */
const begins = [0.6, 0.75, 0.9];
const perRow = 0.02;
/** The strength of the enemies on a planet varies by this factor. */
const surprise = () => 0.75 + 0.4 * Math.random();

const monsters = new Map(monster.rows.map((row) => [row.id, row]));
const groups = new Map(monsterGroup.rows.map((row) => [row.group, row]));

/** Makes a chapter of a player's route. Its difficulty depends on the player's power at that time. */
export function makeChapter(player: Player, chapter: number): Planes_proto.PlanesEvent[] {
  return rows.map((events, index) => ({
    planesId: planetAt(chapter, index + 1),
    PlanesEventInfo: shuffled(events).map((event) => {
      const hardness = begins[chapter - 1]! + perRow * index;
      if (event === boss) return against(groupFor(player, hardness, { withBoss: true }), bossOf(chapter));
      if (event === unknown) return against(groupFor(player, hardness * surprise()), event);
      if (event === fight) return against(groupFor(player, hardness), event);
      return { ...Planes_proto.PlanesEventInfo(), eventId: event, isChoose: Number(event === start) };
    }),
  }));
}

const bossOf = (chapter: number) => (chapter === chapterCount ? lastBoss : boss);

function against(group: number, eventId: PlanetEvent): Planes_proto.PlanesEventInfo {
  const { team, combatants } = sideOfMonsters(group);
  const lives = new Map(combatants.map(({ unit, strength }) => [unit.pos, strength.hp]));
  return {
    ...Planes_proto.PlanesEventInfo(),
    eventId,
    unitId: group,
    combat: Uint64.Create(team.battlePower),
    // The index in the list is the place in the lineup.
    PlanesMonsterInfo: groups.get(group)!.monsterId.map((id, pos) => {
      const { heroID = 0, lv = 0, star = 0 } = monsters.get(id) ?? {};
      const life = lives.get(pos) ?? 0;
      return {
        ...Planes_proto.PlanesMonsterInfo(),
        DefId: heroID,
        lv,
        star,
        pos,
        hp: Uint64.Create(life),
        hpMax: life,
      };
    }),
  };
}
