import { type Artifact_proto, HP_proto, type Rune_proto } from "#schema/schema.ts";
import { onEnter } from "./core/answers.ts";
import { perPlayer } from "./core/Player.ts";

/** The god weapons and medals of each player. */
export const equipmentOf = perPlayer(() => ({
  artifacts: [] as Artifact_proto.ArtifactInfo[],
  runes: [] as Rune_proto.RuneInfo[],
}));

onEnter((player) => {
  const { artifacts, runes } = equipmentOf(player);
  player.push(HP_proto.code.ARTIFACT_SYNC_S, { artifactInfo: artifacts });
  player.push(HP_proto.code.RUNE_SYNC_S, { RuneInfo: runes, isDel: 0 });
});
