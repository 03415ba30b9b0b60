/*
 * Sorts the entries of the fog tower's table into books and pages, and adds up the scores of the
 * player's finds. Entries come from the table and scores from the player's records, joined by the
 * entry's id.
 */
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { ownFinds } from "./records.ts";

export type BookEntry = TableRow<typeof ConfigType.shadiaomap>;

const entriesOfPage = 4;

/** The three books in which the player collects the finds of the fog tower. */
export class FogTowerConfig {
  static readonly books = [1, 2, 3];
  /**
   * Filled on the first request for a book and not cleared here, so the table has to be loaded by
   * then: an empty result is kept as well.
   */
  private static readonly pages = new Map<number, BookEntry[][]>();

  static entriesOf(book: number): BookEntry[] {
    return (JsonTableMgr.getList(ConfigType.shadiaomap) ?? []).filter(({ floor }) => floor === book);
  }

  /** The pages of a book. */
  static getBookList(book: number): BookEntry[][] {
    let pages = this.pages.get(book);
    if (!pages) {
      const entries = this.entriesOf(book);
      // Nine entries give three pages, of 4, 4 and 1. A book without entries has no pages.
      pages = Array.from({ length: Math.ceil(entries.length / entriesOfPage) }, (_, page) =>
        entries.slice(page * entriesOfPage, (page + 1) * entriesOfPage),
      );
      this.pages.set(book, pages);
    }
    return pages;
  }

  static getBookScore(book: number): number {
    // Entries the player has not found yet count as 0.
    return sum(this.entriesOf(book).map(({ id }) => ownFinds()[id]?.score ?? 0));
  }

  static getBookTotalScore(): number {
    return sum(Object.values(ownFinds()).map(({ score }) => score));
  }
}
register("FogTowerConfig", FogTowerConfig);

const sum = (scores: readonly number[]) => scores.reduce((total, score) => total + score, 0);
