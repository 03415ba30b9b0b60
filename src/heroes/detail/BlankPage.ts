import { GameWindowPage } from "#shell/windows/GameWindowPage.ts";

/** An empty page, for a tab whose content is shown elsewhere. */
export class BlankPage extends GameWindowPage {
  constructor() {
    super("HeroCultivate", "BlankPage");
  }
}
