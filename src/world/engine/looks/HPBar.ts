import type { TextField } from "#engine/text/TextField.ts";
import type { ProgressBar } from "#kit/ProgressBar.ts";
import { packages } from "#kit/packages.ts";
import { EntityComponent } from "../Entity.ts";
import { Warer } from "../units/Warer.ts";
import { placeOverHead } from "./overHead.ts";

/** Shows the remaining health above a unit's head, as a bar and in percent. */
export class HPBar extends EntityComponent {
  private bar?: ProgressBar;
  private skin?: { package: string; resource: string };
  private isPlaced = false;

  /** The component of the bar. Its package must be loaded. Its child "title2" shows the percentage. */
  set skinName(skin: { package: string; resource: string }) {
    this.bar?.dispose();
    this.bar = undefined;
    this.isPlaced = false;
    this.skin = skin;
    this.invalidateProperties(1);
  }

  protected override onCommitProperties(): void {
    const { skin } = this;
    if (!skin || this.bar) return;
    this.bar = this.node.addChild(packages.create(`${skin.package}/${skin.resource}`) as ProgressBar);
  }

  protected override onUpdate(): void {
    const { bar, node } = this;
    if (!bar) return;
    if (!this.isPlaced) this.isPlaced = placeOverHead(node, bar);
    const { hp, maxhp } = node.getComponent(Warer)!;
    bar.max = maxhp;
    bar.value = hp;
    (bar.child("title2") as TextField).text = `${Math.floor((hp / maxhp) * 1000) / 10}%`;
  }
}
