/*
 * Lets inhabitants take part in the space copy without a client. Their highest floor is first
 * derived from the main stage they have reached. After that, `explore` advances their runs one
 * step at a time through `act`, so they pass the same handlers and checks as players.
 */
import { braidPass } from "#assets/tables/braidPass.ts";
import { monsterGroup } from "#assets/tables/monsterGroup.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { HP_proto } from "#schema/schema.ts";
import { storedLineup } from "#server/battle/sides.ts";
import type { Player } from "#server/core/Player.ts";
import { act } from "#server/core/players.ts";
import { inhabitants, often, onSettled } from "#server/inhabitants/inhabitants.ts";
import { isOpen } from "#server/services/modules.ts";
import { stageOf } from "#server/world/world.ts";
import { isStanding, lastPass, recordOf, rules, runOf } from "./spaceCopyRuns.ts";

/** The progress of the town's people in the space copy. */

const { code } = HP_proto;
const levels = new Map(monsterGroup.rows.map(({ group, lv }) => [group, lv]));
const isThere = (player: Player) => isOpen(player, ModuleId.COPY_SPACE);

/** Someone who has won a main stage has also won the floors with weaker bosses. */
function floorOf(player: Player): number {
  const { fight } = stageOf(player);
  // The boss is the last group in the list: "11,12,15" gives 15.
  const bossOf = (monster: string) => Number(monster.split(",").at(-1));
  // Takes the last floor whose boss has a lower level than the stage's monsters, or 0 if there is
  // none. A missing level makes the comparison false, so such a floor does not count.
  return braidPass.rows.findLast(({ monster }) => levels.get(bossOf(monster))! < levels.get(fight)!)?.id ?? 0;
}
onSettled(() => {
  for (const player of inhabitants().filter(isThere)) recordOf(player).maxFloor = floorOf(player);
});

/** Runs one more fight with the heroes that are still alive. */
function explore(player: Player): void {
  if (!isThere(player)) return;
  const team = storedLineup(player, FightTypeEnum.HOOK_BATTLE).slice(0, rules.fightLimit);
  if (!runOf(player).heroes.length) act(player, code.BRAID_FORMATION_C, { cardIds: team });
  const run = runOf(player);
  const hero = run.heroes.find(({ hp }) => hp > 0);
  // With no living hero, or with the last boss beaten, either request would be refused, so the
  // person waits for the next run.
  if (!hero || (run.copyId === lastPass && !isStanding(run))) return;
  if (isStanding(run)) act(player, code.BRAID_CHALLENGE_C, { seqId: hero.seqId });
  else act(player, code.BRAID_NEXT_MONSTER_C, {});
}
often(10, explore);
