import type { Loader } from "#kit/Loader.ts";
import type { WindowOption } from "#shell/windows/WindowOptionType.ts";
import { platform } from "../platform.ts";

/** The option of every start screen: nothing of the game is behind them, and they stay until it is there. */
export const startScreen = (): WindowOption => ({
  screen: true,
  fulllsize: true,
  needed: true,
  disClose: true,
});

/** Shows the scene and the logo that belong to the operator of this build. */
export function showTitle({ bg, logo }: { bg: Loader; logo: Loader }): void {
  const ownGame = 1;
  const operatorsGame = 2;
  bg.url = "imgs/loading.jpg";
  const type = platform.getGameType();
  if (type === ownGame) logo.url = "imgs/ui_logo_000.png";
  if (type === operatorsGame) logo.url = platform.getOperatorInfo().logoUrl;
}
