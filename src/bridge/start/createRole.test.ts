/*
 * Opens the window once for creating a role and once for renaming, and answers each request with a
 * refusal through a replaced rpc.
 */
import { expect, test, vi } from "vitest";
import { MyClient } from "#net/MyClient.ts";
import { notSent } from "#net/refusals.ts";
import { MyConfig } from "#shell/start/MyConfig.ts";
import { closeWindows, openWindow, tap } from "#tests/useLayouts.ts";
import { useGame } from "#tests/useGame.ts";
import type { CreateRole } from "./CreateRole.ts";
import "./CreateRole.ts";

const nameTaken = 7;

test("Another name is suggested only after the server has refused the first one", async () => {
  await useGame("CreateRole");
  const request = vi.spyOn(MyClient.inst, "rpc");
  for (const isRenamed of [false, true]) {
    MyConfig.openGuide = isRenamed;
    const { comInput, btnConfirm } = await openWindow<CreateRole>("CreateRole");
    // notSent comes first and must leave the suggestion in place. The second refusal then meets an
    // unchanged suggestion and must replace it.
    for (const retCode of [notSent, nameTaken]) {
      const suggested = comInput.text;
      request.mockImplementation((_id, _values, _onReply, onError) => (onError as any)({ retCode }));
      await tap(btnConfirm);
      expect(comInput.text === suggested).toBe(retCode === notSent);
    }
    await closeWindows();
  }
});
