import { ConfigApps } from '@/config/config_apps'
import { cloud } from '@/platform/cloud/cloud'
import { AuthRepository } from '@/services/repository/auth_repository'
import { Field, Form } from '@/utils/form'
import { Nav } from '@/utils/navigation'
import { runAction } from '@/utils/run_action'

export class SignInController {
  readonly repository = new AuthRepository()
  readonly form = new Form({ email: new Field('Email', ''), password: new Field('Password', '') })

  signinWithByEmailPassword() {
    if (this.form.isValid()) this.signIn(this.form.values.email, this.form.values.password)
  }

  signInGuestHouse() {
    this.signIn(ConfigApps.guestEmail, ConfigApps.guestPassword)
  }

  private signIn(email: string, password: string) {
    runAction({
      run: async () => {
        await cloud.signIn(email, password)
        await this.repository.generateToken()
        await this.repository.checkUserExits(cloud.user?.uid ?? '')
      },
      after: () => Nav.replaceAll('/index-page'),
    })
  }
}
