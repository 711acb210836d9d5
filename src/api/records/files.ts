/** A file of a job, message, invoice, purchase order or service. */
export interface Attachment {
  FileID: number;
  FileName: string;
  FileURL: string;
  /** Bytes. */
  FileSize?: number;
  /** The id of its upload group. */
  MediaId?: number | string;

  /** Uploaded while editing and not saved yet: deleted on the server when it is discarded. */
  IsLocal?: boolean;
  IsUploading?: boolean;
  FileIconURL?: string;
}
