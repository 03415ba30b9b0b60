import { get_html_url_var } from "#shell/util/pageAddress.ts";

/** The switches and roots of the client. */
export class MyConfig {
  /** The battle editor instead of the game. */
  static get editor(): boolean {
    return String(get_html_url_var("editor")) === "1";
  }

  /** For testers: the tutorial is switched by hand, not by the tables. */
  static isTest = false;
  /** Whether the game server is reached over the secure websocket. */
  static wss = false;
  static ver = "021";

  /** Where resources are found, before "/resource/". */
  static resDir = "";
  static staticResRoot = "";
  static serverListJsonUrl = "../serverList.json";
  static jsonTableRoot = "./json_table/";
  static clientTablesUrl = "/clientTables.json";
  /** A second set of tables comes from one file instead of one for each. */
  static useClientTables = false;

  static openClickSound = false;
  /** Whether the tutorial runs. */
  static openGuide = true;
  /** Whether gold can be bought on the top bar. */
  static openBuyMoney = true;
  /** Logs in without a tap. */
  static autoStart = true;
  /** Whether the account may enter servers under maintenance. */
  static isWhiteList = false;
}
