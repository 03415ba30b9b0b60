import type { TextField } from "#engine/text/TextField.ts";
import { FairyRender } from "#kit/renders/FairyRender.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";

/** Shows the new level above the last one that the player has seen. */
export class warbreakLevelFrame extends FairyRender {
  declare levelTxt: TextField;

  override onShow(): void {
    const pass = serviceNamed("WarBreakService");
    const { lv } = MyData.hornerData!;
    this.levelTxt.text = `${lv}\n${pass.oldLv}`;
    pass.oldLv = lv;
  }
}
