/*
 * Draws a module's icon and name into the slots of an animation. `present` stores what to show and
 * starts the animation; the slots are filled when it has loaded, or at once if it is already
 * there. The icon maker is exported too, so that a flying copy looks the same as the one in the
 * animation.
 */
import { TextField } from "#engine/text/TextField.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { Img } from "#shell/resources/Img.ts";

const effect = "xgnkq";
export const signSize = 121;

export function signOf(icon: string): Img {
  const sign = new Img();
  sign.url = `${icon}_png`;
  sign.setSize(signSize, signSize);
  // With the anchor in the middle, a position means the centre of the icon, and it shrinks around
  // that point during its flight.
  sign.anchorX = sign.anchorY = 0.5;
  return sign;
}

function written(text: string, fontSize: number): TextField {
  const field = new TextField();
  const look = { bold: true, color: "#fff3c8", outlineColor: "#5a2c00", outlineWidth: 5, fit: "none" };
  Object.assign(field, look, { fontSize, text });
  field.setPivot(0.5, 0.5, true);
  return field;
}

/** The icon and the name of a module, with the effect for a new one. */
export class ModuleSign extends DBGraphRender {
  private icon = "";
  private text = "";
  private isOpening = false;

  protected override createChildren(): void {
    // The slots exist only after loading, so the contents are filled in from here the first time.
    this.on("loaded", this.fill, this);
  }

  /** Shows a module. `isOpening` means that it is new. */
  present(icon: string, text: string, isOpening: boolean): void {
    // Stored before loading starts, because `fill` reads these fields whenever the load ends.
    Object.assign(this, { icon, text, isOpening });
    this.load(effect);
    this.setAction(effect);
    // When another module is shown in an animation that is already there, the slots are updated
    // right away.
    if (this.anim?.display) this.fill();
  }

  private fill(): void {
    const display = this.anim!.display!;
    const contents = {
      tubiao: signOf(this.icon),
      jineng: written(this.text, 30),
      wenzi: this.isOpening ? written("新功能开启", 46) : null,
    };
    for (const [name, content] of Object.entries(contents)) {
      // A slot that the animation does not have is skipped.
      const slot = display.slot(name);
      if (slot) slot.content = content;
    }
    for (const name of ["wenzi", "wenzi_00", "dikuang"]) {
      const slot = display.slot(name);
      if (slot) slot.visible = this.isOpening;
    }
  }
}
