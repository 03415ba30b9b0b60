import { Stage } from "#engine/Stage.ts";
import { Shape } from "#engine/Shape.ts";

async function start(): Promise<void> {
  const stage = new Stage();
  await stage.show(document.getElementById("game")!);
  stage.addChild(new Shape(600, 600, 0x26395c)).setPosition(20, 200);
  document.getElementById("firstLoading")?.remove();
}

void start();
