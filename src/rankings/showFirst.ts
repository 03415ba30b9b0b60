import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { TextField } from "#engine/text/TextField.ts";
import type { FacePanel } from "#home/widgets/FacePanel.ts";
import type { RankItemInfo } from "#schema/ProfRank_proto.ts";
import { vacant } from "./showRanking.ts";

interface Place {
  face: FacePanel;
  wenhao: DisplayObject;
  name: TextField;
  score: TextField;
}

/** Shows the first player of a ranking with the score. A tap on the head opens the player's page. */
export function showFirst({ face, wenhao, name, score }: Place, first: RankItemInfo | undefined): void {
  wenhao.visible = !first;
  name.text = first?.Name ?? vacant();
  score.text = String(first?.FightValue ?? 0);
  face.setLevel(first?.Level);
  face.setFaceKuang(first?.picframe);
  face.setHead(first?.head ?? "", Boolean(first), first?.PlayerId, first?.Name);
}
