/** What has become of a task of any kind. */
export enum TaskState {
  running,
  finished,
  claimed,
}
