/** A photo or document that the resident chose. */
export type PickedFile = {
  uri: string;
  name: string;
  /** Its media type, such as "image/jpeg". */
  type: string;
  /** In bytes. */
  size?: number;
  /** In the browser: what a form has to carry. A phone's form takes the record itself. */
  file?: File;
  /** The content as text, when it was asked for. */
  base64?: string;
};
