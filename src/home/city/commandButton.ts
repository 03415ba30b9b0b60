/*
 * Puts a small red button on the stage itself, above no particular window, which opens the command
 * window when touched.
 */
import { WindowType } from "#declarations/WindowType.ts";
import { Container } from "#engine/Container.ts";
import { runtime } from "#engine/device.ts";
import { Shape } from "#engine/Shape.ts";
import { TextField } from "#engine/text/TextField.ts";
import { MyData } from "#shell/start/MyData.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { openScreen } from "../navigation/ways.ts";

const name = "__gmbutton__";

/** Shows a button for the command window if the page's address contains "gm=1"; for game masters. */
export function offerCommands(): void {
  const { stage } = MyGame.inst;
  const isMaster = MyData.user?.jsonExt?.gmtype === 1;
  // Before the login there is no user, so an early call does nothing and can be repeated later.
  if (!stage || !isMaster || runtime() !== "web" || MyData.getUrlData("gm") !== "1") return;
  // The name marks the button on the stage, so repeated calls don't add another.
  if (stage.child(name)) return;
  const button = stage.addChild(new Container());
  button.name = name;
  button.setPosition(0, 330);
  button.addChild(new Shape(60, 40, 0xff0000, 1));
  const caption = button.addChild(new TextField("GM"));
  caption.setPosition(5, 5);
  // Touches pass through the text to the red shape, which belongs to the button.
  caption.touchable = false;
  button.on("touchBegin", () => openScreen(WindowType.NewGMorderView));
}
