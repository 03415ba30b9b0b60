import { GameWindowPage } from "#shell/windows/GameWindowPage.ts";

/** Nothing: what belongs here is shown elsewhere. */
export class BlankPage extends GameWindowPage {
  constructor() {
    super("HeroCultivate", "BlankPage");
  }
}
