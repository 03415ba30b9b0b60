/*
 * A window for composing commands, looking up ids and simulating recharges. Prepared commands,
 * search results and the buttons for common beginnings put their text into one input field, and
 * onSend checks that field and sends it as world chat. Some prepared commands skip the field and
 * take effect at once. The last command is kept in NewGMroderSystem, outside the window, so it is
 * there again when the window is reopened.
 */
import type { NewGMorderView as layout } from "#assets/ui/GMorder/NewGMorderView.ts";
import { register } from "#declarations/classes.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { GM_TYPE } from "#declarations/player.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { tween } from "#engine/Tween.ts";
import type { Button } from "#kit/Button.ts";
import type { Cell, ItemTap } from "#kit/List.ts";
import { MyClient } from "#net/MyClient.ts";
import { net } from "#net/net.ts";
import { Commander } from "#shell/start/Commander.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { NewGMroderSystem } from "#shell/ui/NewGMroderSystem.ts";
import { debug } from "#shell/util/log.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import type { ResourceBarLayer } from "../bars/ResourceBarLayer.ts";
import { TipsViewSystem } from "../notices/TipsViewSystem.ts";
import {
  commandFor,
  counterpart,
  faultOf,
  findThings,
  type Found,
  type Prepared,
  preparedCommands,
} from "./commands.ts";
import { canRecharge, simulateRecharge } from "./recharge.ts";

/**
 * Game masters write commands here. They are sent to the server as chat messages. The window exists only in debug
 * runs, or if the address contains "gm=1".
 */
export class NewGMorderView extends windowOf<typeof layout>("GMorder/NewGMorderView", "TIPS") {
  override setWinData(): void {
    // A debug run replaces only the parameter in the address. The player has to be a game master
    // in both cases, or the window closes again.
    const isAsked = debug || MyData.getUrlData("gm") === "1";
    if (!isAsked || MyData.user?.jsonExt?.gmtype !== 1) this.close();
  }

  override onLoad(): void {
    this.txtinput_gmcode.text = NewGMroderSystem.inst.recodeGm;
    this.recharge.visible = canRecharge();
    // Both renderers are set before their lists receive data, so that the first rows already get
    // their titles.
    this.list_result.itemRenderer = (_index: number, cell: Cell, thing: Found) => {
      (cell as unknown as Button).title = thing.label;
    };
    this.list_order.itemRenderer = (_index: number, cell: Cell, { name }: Prepared) => {
      (cell as unknown as Button).title = name;
    };
    this.list_order.data = preparedCommands();
    // Starts with an empty result, which also puts the controller on its page without results.
    this.listResults([]);
    const bar = MyGame.inst.resourceBarLayer as ResourceBarLayer;
    // The call is optional because the layer is only cast to this type and may not have the
    // method.
    bar.showResources?.(WindowType.NewGMorderView, [MoneyType.DIADOM, MoneyType.GOLD]);
    this.listenToCommands();
    this.listenToRecharge();
  }

  private listenToCommands(): void {
    // These are beginnings of commands and are not sent by the tap. The game master adds the rest,
    // as in s_add_30000_ID_100, the form that giveEach sends.
    const starts: [Button, string][] = [
      [this.btn_1000, "s_add_10000_"],
      [this.btn_3000, "s_add_30000_"],
      [this.btn_4000, "s_add_40000_"],
      [this.btn_6000, "s_add_60000_"],
      [this.btn_7000, "s_add_70000_"],
      [this.btn_9000, "s_add_90000_"],
      [this.btn_card_2, "s_addCard_id_count_lv_star"],
    ];
    for (const [button, start] of starts) this.addClickListener(button, () => this.fill(start));
    this.addClickListener(this.btn_send, this.onSend);
    this.addClickListener(this.btn_search, this.onLookUp);
    this.addClickListener(this.btn_close, () => this.close());
    this.onDisplayEvent(this.txtinput_search, "change", this.onSearch);
    this.onDisplayEvent(this.list_result, "itemTap", this.onResult);
    this.onDisplayEvent(this.list_order, "itemTap", this.onPrepared);
  }

  private onPrepared({ data: { data } }: EngineEvent<ItemTap>): void {
    const { gm_type: kind, order } = data as Prepared;
    // The kind decides how much is left to do: PARAM_NONE is sent immediately, ITEM_ID is a
    // comma-separated list sent one by one, and CMD goes to Commander instead of the chat. Other
    // kinds are put into the field to be completed.
    if (kind === GM_TYPE.PARAM_NONE) net.sendWorldChat(order, 0);
    else if (kind === GM_TYPE.ITEM_ID) giveEach(order.split(","));
    else if (kind === GM_TYPE.CMD) {
      this.close();
      Commander.execute(order);
    } else {
      const isSwapped = kind === GM_TYPE.PARAM_ONE;
      // For PARAM_ONE the parts are turned around and joined by spaces, so "a|b" becomes "b a".
      this.fill(isSwapped ? order.split("|").reverse().join(" ") : order);
      // The fill method changes only the field, so the command has to be remembered separately
      // here.
      NewGMroderSystem.inst.recodeGm = this.txtinput_gmcode.text;
    }
  }

  private fill(command: string): void {
    this.txtinput_gmcode.text = command;
  }

  /** If a command cannot be sent, it stays in the field. */
  private onSend(): void {
    const command = this.txtinput_gmcode.text;
    // Remembered before the checks, so a rejected command survives closing the window too. Sending
    // an empty field clears the memory.
    NewGMroderSystem.inst.recodeGm = command;
    if (!command) return;
    // The connection is checked only if the command itself has no fault, so a mistake in the text
    // is reported first.
    const fault = faultOf(command) ?? (MyClient.inst.isOnline() ? undefined : "网络未连接，命令没有发出");
    if (fault) return TipsViewSystem.show(fault);
    net.sendWorldChat(command, 0);
    this.fill("");
  }

  // Finding ids

  private onSearch(): void {
    // Runs on each change of the text, while onLookUp waits for its button.
    this.listResults(findThings(this.txtinput_search.text));
  }

  private listResults(things: Found[]): void {
    this.list_result.data = things;
    // Page 1 shows the results, page 0 stands for an empty list.
    this.ui.getController("c1").selectedIndex = things.length ? 1 : 0;
  }

  private onResult({ data: { data } }: EngineEvent<ItemTap>): void {
    this.fill(commandFor(data as Found));
  }

  private onLookUp(): void {
    const { text } = this.txtinput_search;
    // The message 244 replaces the answer if there is no counterpart, so an old answer never
    // remains. An empty search leaves the result as it is and only shows a tip.
    if (text) this.txt_result.text = counterpart(text) ?? lang(244);
    else TipsViewSystem.show(lang(243));
  }

  // Recharge

  private listenToRecharge(): void {
    const fixed: [Button, number][] = [
      [this.btn_recharge1, 1],
      [this.btn_recharge3, 3],
      [this.btn_recharge5, 5],
      [this.btn_recharge7, 7],
    ];
    for (const [button, goods] of fixed) this.addClickListener(button, () => askForRecharge(goods));
    // An empty field gives 0 and other text NaN. Both are turned away by askForRecharge.
    this.addClickListener(this.btn_recharge, () => askForRecharge(Number(this.txtinput_recharge.text)));
  }
}

/** Waits between two commands, so that the server can answer. */
function giveEach(items: string[]): void {
  // Each item has its own tween, and all start together: the first command is sent after 0 ms, the
  // second after 1500, the third after 3000. They don't depend on the window, so closing it
  // doesn't stop them.
  for (const [index, id] of items.entries())
    tween(items)
      .wait(1500 * index)
      .call(() => net.sendWorldChat(`s_add_30000_${id}_100`, 0));
}

function askForRecharge(goods: number): void {
  if (!goods) return TipsViewSystem.show("ID错误");
  // The recharge starts only from the confirmation. Its result is not awaited here.
  const onConfirm = () => void simulateRecharge(goods);
  FairyGUI.open([WindowType.ConfirmView, { title: "模拟充值", content: "是否进行模拟充值？", onConfirm }]);
}

// Windows are opened by type and not by class, so this module has to be loaded for the name to be
// known.
register("NewGMorderView", NewGMorderView);
