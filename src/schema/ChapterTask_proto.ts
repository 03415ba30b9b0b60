// The tasks of the story chapters.
import { repeated, required } from "./message.ts";

/** One chapter task. */
export const ChapterTaskData = () => ({
  /** Its row in the chapter-task table; the store is keyed by it. */
  id: required.int32(1),
  /** 2: its reward has been taken; other values: not yet. */
  state: required.int32(2),
  /** The progress, shown as the count reached. */
  schedule: required.int32(3),
});
export interface ChapterTaskData extends ReturnType<typeof ChapterTaskData> {}

/** Changed chapter tasks. */
export const PushChapterTaskDataUpdate = () => ({
  /** Each replaces the stored task with the same `id`. */
  chapterTaskData: repeated.message(1, ChapterTaskData),
});
export interface PushChapterTaskDataUpdate extends ReturnType<typeof PushChapterTaskDataUpdate> {}

/** All chapter tasks. */
export const PushAllChapterTaskData = () => ({
  /** The store is emptied first, then filled. */
  chapterTaskData: repeated.message(1, ChapterTaskData),
});
export interface PushAllChapterTaskData extends ReturnType<typeof PushAllChapterTaskData> {}

/** Rewards already taken. */
export const PushChapterTaskAward = () => ({
  /** The chapters whose chapter reward was taken. */
  dropIds: repeated.int32(1),
  /**
   * The chapters whose big reward was taken. Each id is added to the client's set; nothing is ever removed from it by
   * this push.
   */
  awardIds: repeated.int32(2),
});
export interface PushChapterTaskAward extends ReturnType<typeof PushChapterTaskAward> {}

/** Take a reward. */
export const HPGetChapterTaskAward = () => ({
  id: required.int32(1),
  /**
   * 1: the reward of the chapter task `id`; 2: the chapter reward of chapter `id`; 3: the big reward of
   * chapter `id`.
   */
  type: required.int32(2),
});
export interface HPGetChapterTaskAward extends ReturnType<typeof HPGetChapterTaskAward> {}

export const HPGetChapterTaskAwardRet = () => ({
  code: required.int32(1),
});
export interface HPGetChapterTaskAwardRet extends ReturnType<typeof HPGetChapterTaskAwardRet> {}
