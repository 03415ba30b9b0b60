/*
 * Claims first, then works in rounds: it fetches the list of tasks, lets fittingTeam pick a group
 * for each, and dispatches the group if isFit accepts it. A free refresh that succeeds starts
 * another round, so the list is read at least once. The heroes pass through asCandidate, which
 * joins their own data with their table row.
 */
import { expedition } from "#assets/tables/expedition.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import { HP_proto } from "#schema/schema.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { fittingTeam, isFit } from "#tasks/tavern/teams.ts";
import { type SimulatedPlayer, starOf } from "./SimulatedPlayer.ts";

const { code } = HP_proto;

/** Claims the rewards of heroes who have returned, and sends others on the best tasks that they can do. */
export async function sendHeroes(player: SimulatedPlayer): Promise<void> {
  const { client, quietly, tried } = player;
  await quietly(client.ask(code.TASK_VOYAGE_GET_REWARD_ALL_C, {}));
  do {
    const { item } = await client.ask(code.TASK_VOYAGE_LIST_READY_C, {});
    // Higher ids get their pick of the heroes first: 3, 12, 7 become 12, 7, 3.
    for (const { TaskId, VoyageId, CampId } of item.sort((a, b) => b.VoyageId - a.VoyageId)) {
      const { star, cardNum } = expedition.rows.find(({ id }) => id === VoyageId)!;
      const need = { camps: CampId, star, places: cardNum };
      // Reads the heroes again for each task, since a dispatch just before can change who is away.
      const group = fittingTeam(player.heroes.map(asCandidate), need);
      const CardId = group.map(({ id }) => id);
      if (isFit(group, need)) await tried(client.ask(code.TASK_VOYAGE_DISPATCH_C, { TaskId, CardId }));
    }
  } while (await quietly(client.ask(code.TASK_VOYAGE_REFRESH_FREE_C, {})));
}

function asCandidate(hero: CardInfo) {
  const { camp, type } = getConfigByDefId(hero.DefId)!;
  return { id: hero.Id, camp, type, star: starOf(hero), isVoyage: hero.isVoyage };
}
