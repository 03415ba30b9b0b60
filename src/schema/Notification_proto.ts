// The scrolling notice.
import { repeated, required } from "./message.ts";

export const HPPushNotification = () => ({
  /** Key of the `paomadeng` table; its row's `text` is the notice. */
  notificationId: required.int32(1),
  /** Values for the placeholders "{0}", "{1}" ... of the text, in order. */
  params: repeated.string(2),
});
export interface HPPushNotification extends ReturnType<typeof HPPushNotification> {}
