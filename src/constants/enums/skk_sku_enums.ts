/** The state of one requirement, as the back end writes it; it leaves out the state of one that was never sent. */
export enum SkkSkuStatus {
  Unsubmitted = '',
  Pending = '0',
  Approved = '1',
}

/** The state of a request for a whole level, as the back end writes it. */
export enum SkkSkuStatusRequest {
  Unsubmitted = '',
  Requested = 'Sedang Diajukan',
  Approved = 'Selesai',
}

/** The age sections, in the order of their tabs. */
export enum SkkSkuGolongan {
  Siaga = 'Siaga',
  Penggalang = 'Penggalang',
  Penegak = 'Penegak',
  Pandega = 'Pandega',
}
