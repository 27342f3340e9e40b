/** A photo or document that the resident chose. */
export type PickedFile = {
  uri: string;
  name: string;
  /** Its media type, such as "image/jpeg". */
  type: string;
  /** In bytes. */
  size?: number;
  /** Only in browsers: the file that a form needs. On phones a form takes this record itself. */
  file?: File;
  /** The content in Base64, if it was requested. */
  base64?: string;
};
