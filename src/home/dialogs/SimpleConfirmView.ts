/*
 * Binds the layout to a window class that adds no behaviour, and registers it so that it has a
 * name.
 */
import type { SimpleConfirmView as layout } from "#assets/ui/common/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

/** An empty dialog. */
export class SimpleConfirmView extends windowOf<typeof layout>("common/SimpleConfirmView", "DIALOG") {}

register("SimpleConfirmView", SimpleConfirmView);
