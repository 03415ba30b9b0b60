import type { TextField } from "#engine/text/TextField.ts";
import type { FacePanel } from "#home/widgets/FacePanel.ts";
import { lang } from "#shell/start/lang.ts";

interface View {
  face: FacePanel;
  nameText: TextField;
  idText: TextField;
  fightValueText: TextField;
  teamText: TextField;
}

interface ShownPlayer {
  id: number;
  name: string;
  level: number;
  head: number;
  frame: number;
  power: unknown;
  guild: string;
}

const none = 615;

/** Shows the data at the top of a player's page. At first only the id and the name may be known. */
export function showPlayer(
  { face, nameText, idText, fightValueText, teamText }: View,
  { id, name, level, head, frame, power, guild }: Partial<ShownPlayer>,
): void {
  face.setLevel(level);
  face.setHead(head ?? "");
  face.setFaceKuang(frame);
  nameText.text = name ?? "";
  idText.setVar("id", id ?? "");
  fightValueText.text = String(power ?? "");
  teamText.setVar("team", guild === "" ? lang(none) : (guild ?? ""));
}
