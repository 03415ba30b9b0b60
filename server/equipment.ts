/*
 * Keeps a list of artifacts for each player, empty at first, and sends it whenever the player
 * enters.
 */
import { type Artifact_proto, HP_proto } from "#schema/schema.ts";
import { onEnter } from "./core/answers.ts";
import { perPlayer } from "./core/Player.ts";

/** The god weapons of each player. */
export const equipmentOf = perPlayer(() => ({ artifacts: [] as Artifact_proto.ArtifactInfo[] }));

onEnter((player) => {
  player.push(HP_proto.code.ARTIFACT_SYNC_S, { artifactInfo: equipmentOf(player).artifacts });
});
