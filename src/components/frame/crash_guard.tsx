/*
 * Catches errors thrown while its children render, reports them and puts a page with a retry
 * button in their place.
 */
import { Component, type ReactNode } from 'react'
import { FailedNotice } from '@/components/loading/failed_notice'
import { cloud } from '@/platform/cloud/cloud'
import { Page } from './page'

/** A page that breaks leaves the others, and the way back to them. */
export class CrashGuard extends Component<{ children: ReactNode }> {
  override state = { isBroken: false }
  static getDerivedStateFromError = () => ({ isBroken: true })

  override componentDidCatch(error: unknown) {
    cloud.reportError(error)
  }

  override render() {
    // Retrying clears the flag and mounts the children afresh; if they throw again, the notice
    // returns.
    if (!this.state.isBroken) return this.props.children
    return (
      <Page>
        <FailedNotice
          error="Terjadi kesalahan, silahkan coba lagi"
          onRetry={() => this.setState({ isBroken: false })}
        />
      </Page>
    )
  }
}
