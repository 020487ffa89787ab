import type { UserModel } from '@/models/user_model'

type Account = Pick<UserModel, 'displayName' | 'userName' | 'noHp' | 'email'> & { profilePic?: string }

/** What a person signs in as: a parent has an account beside that of the child who is shown. */
export function ownAccount({ parentModel, ...user }: UserModel): Account {
  if (!parentModel) return user
  const { parentName = '', nickname = '', phoneNumber, email = '' } = parentModel
  return { displayName: parentName, userName: nickname, noHp: phoneNumber, email }
}
