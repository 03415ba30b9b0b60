import { guarded } from "#engine/errors.ts";
import { code } from "#schema/HP_proto.ts";
import { MyData } from "#shell/start/MyData.ts";
import { listen } from "../listen.ts";
import { blocks } from "./blocks.ts";
import type { Change } from "./changes.ts";
import { ofFeatures } from "./ofFeatures.ts";
import { ofPlayer } from "./ofPlayer.ts";

const changes: { readonly [kind: number]: Change | undefined } = { ...ofPlayer, ...ofFeatures, ...blocks };

export const updateValue = {
  /**
   * Begins to handle changes of single attributes of the player. Each one is reported before the next one is handled.
   */
  regUserJsonValueEvent(): void {
    listen(code.PUSH_PLAYER_ATTR_CHANGE, ({ attrUpdateInfo }) => {
      // Before the login there is no player to change.
      if (!MyData.user) return;
      for (const { attrType, value } of attrUpdateInfo) {
        const what = `The change of the attribute ${attrType} to "${value.slice(0, 80)}"`;
        guarded(what, () => changes[attrType]?.(value, MyData.user));
      }
    });
  },
};
