import { EmptyProfile } from '../components/empty_profile'

// A page that another page draws too would be missing from the bundle that its own address loads.
export default function EmptyProfilePage() {
  return <EmptyProfile />
}
