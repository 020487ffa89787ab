import type { UserModel } from '@/models/user_model'

/** The whole board is told of a request, also those who do not decide on it. */
export const isOnBoard = ({ is_pengurus }: UserModel) => is_pengurus === 1
