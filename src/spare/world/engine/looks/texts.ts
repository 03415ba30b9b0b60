/*
 * Puts text on entities: a name that stays until unloading, and a number that starts again with
 * each update. Both share one text style.
 */
import { stopTweens, tween } from "#engine/Tween.ts";
import { TextField } from "#engine/text/TextField.ts";
import { EntityComponent } from "#world/engine/Entity.ts";

const look = { fontSize: 22, bold: true, outlineWidth: 2 };

/** A name on an entity. */
export class NameLabel extends EntityComponent {
  /**
   * It exists before `onLoad` attaches it, so a name can be set earlier.
   */
  private readonly label = Object.assign(new TextField(), look);

  get name(): string {
    return this.label.text;
  }
  set name(value: string) {
    this.label.text = value;
  }

  protected override onLoad(): void {
    this.node.addChild(this.label);
  }

  protected override onUnload(): void {
    this.label.removeFromParent();
  }
}

/** A damage number that rises from an entity and fades. Each update starts again. */
export class PopTextComponent extends EntityComponent {
  hurt = 0;
  color = 0xf11919;
  private readonly textfield = Object.assign(new TextField(), look);

  protected override onUpdate(): void {
    const { textfield } = this;
    // An earlier animation must stop first, or its final call could remove the text that is shown
    // again here.
    stopTweens(textfield);
    this.node.addChild(textfield);
    // The previous run may have faded the text, so it becomes opaque again.
    Object.assign(textfield, { color: this.color, text: String(this.hurt), alpha: 1 });
    tween<TextField>(textfield)
      .to({ y: -100, alpha: 0 }, 2000)
      .call(() => textfield.removeFromParent());
  }

  protected override onUnload(): void {
    stopTweens(this.textfield);
    this.textfield.removeFromParent();
  }
}
