import { TextField } from "#engine/text/TextField.ts";
import type { DBGraphRender } from "#home/widgets/DBGraphRender.ts";

const look = {
  fontSize: 86,
  bold: true,
  color: "#fff3c8",
  outlineColor: "#8a3a06",
  outlineWidth: 7,
  shadow: 4,
} as const;

function written(text: string): TextField {
  const field = new TextField();
  Object.assign(field, look, { fit: "none", text });
  field.setPivot(0.5, 0.5, true);
  return field;
}

/** The title above a reward: two words fall between the laurels, one after the other, and then flash together. */
export function playTitle(graph: DBGraphRender, first: string, second: string): void {
  const words = { guaji: first, shouyi: second, guajishouyi: first + second };
  const fill = () => {
    for (const [slot, text] of Object.entries(words)) {
      const place = graph.anim?.display?.slot(slot);
      if (place) place.content = written(text);
    }
  };
  graph.on("loaded", fill, graph);
  graph.load("guajishouyi");
  graph.setAction("guajishouyi", 1);
  fill();
}
