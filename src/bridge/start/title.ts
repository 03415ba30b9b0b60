import type { Loader } from "#kit/Loader.ts";
import type { WindowOption } from "#shell/windows/WindowOptionType.ts";
import { platform } from "../platform.ts";

/**
 * The option for all start screens. There is nothing of the game behind them, and they stay open until the game can be
 * shown.
 */
export const startScreen = (): WindowOption => ({
  screen: true,
  fulllsize: true,
  needed: true,
  disClose: true,
});

/** Shows the background and the logo of this build's operator. */
export function showTitle({ bg, logo }: { bg: Loader; logo: Loader }): void {
  const ownGame = 1;
  const operatorsGame = 2;
  bg.url = "imgs/loading.jpg";
  const type = platform.getGameType();
  if (type === ownGame) logo.url = "imgs/ui_logo_000.png";
  if (type === operatorsGame) logo.url = platform.getOperatorInfo().logoUrl;
}
