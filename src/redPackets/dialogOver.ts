import type { Layout } from "#kit/layout/layout.ts";
import { fromLayout } from "#kit/renders/fromLayout.ts";
import { windowArguments } from "#shell/windows/fromLayout.ts";
import type { GameWindow } from "#shell/windows/GameWindow.ts";

type Nothing = Layout<Record<never, never>, Record<never, never>>;

/** Makes the base class of a dialog that both kinds of packets have, from the class with its content. */
export const dialogOver = <Base extends GameWindow>(
  Class: abstract new (...args: any[]) => Base,
  address: string,
) => fromLayout<Nothing, Base>(Class, () => windowArguments(address, "DIALOG", { packages: ["RedPackage"] }));
