import { get_html_url_var } from "#shell/util/pageAddress.ts";

/** The client's switches, and where its resources lie. */
export class MyConfig {
  /** Whether the battle editor is opened instead of the game. */
  static get editor(): boolean {
    return String(get_html_url_var("editor")) === "1";
  }

  /** For testers: the tutorial follows `openGuide`, not the tables. */
  static isTest = false;
  /** Whether the game server is reached over the secure websocket. */
  static wss = false;
  static ver = "021";

  /** The folder or host that contains "/resource/". */
  static resDir = "";
  static staticResRoot = "";
  static serverListJsonUrl = "../serverList.json";
  static jsonTableRoot = "./json_table/";
  static clientTablesUrl = "/clientTables.json";
  /** Whether the second set of tables comes from a single file instead of one file for each table. */
  static useClientTables = false;

  static openClickSound = false;
  /** Whether the tutorial runs. */
  static openGuide = true;
  /** Whether gold can be bought on the top bar. */
  static openBuyMoney = true;
  /** Whether the player is logged in without a tap. */
  static autoStart = true;
  /** Whether the account may enter servers under maintenance. */
  static isWhiteList = false;
}
