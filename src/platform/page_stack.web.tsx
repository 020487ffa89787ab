import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  type EventMapBase,
  type ParamListBase,
  type StackNavigationState,
  StackRouter,
  useNavigationBuilder,
} from '@react-navigation/native'
import { StyleSheet, View, type ViewStyle } from 'react-native'

type Options = { contentStyle?: ViewStyle }
type State = StackNavigationState<ParamListBase>
type Props = DefaultNavigatorOptions<ParamListBase, undefined, State, Options, EventMapBase, unknown>

/** Shows the top page. The phones' stack would bring its headers into the browser's first load. */
function PageStack(props: Props) {
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, props)
  return render(
    <View style={StyleSheet.absoluteFill}>
      {state.routes.map(({ key }, index) => {
        const page = descriptors[key]
        const display = index === state.index ? 'flex' : 'none'
        return (
          <View key={key} style={[StyleSheet.absoluteFill, { display }, page?.options.contentStyle]}>
            {page?.render()}
          </View>
        )
      })}
    </View>,
  )
}

export const createPageStack = createNavigatorFactory(PageStack)
