import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  type EventMapBase,
  type ParamListBase,
  type StackNavigationState,
  StackRouter,
  useNavigationBuilder,
} from '@react-navigation/native'
import { useLayoutEffect, useRef } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { enterPage } from './kept_focus'
import { tellTitle } from './page_title.web'

type Options = { contentStyle?: ViewStyle }
type State = StackNavigationState<ParamListBase>
type Props = DefaultNavigatorOptions<ParamListBase, undefined, State, Options, EventMapBase, unknown>

/** Shows the top page. The phones' stack would bring its headers into the browser's first load. */
function PageStack(props: Props) {
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, props)
  const top = useRef<View>(null)
  const open = state.routes[state.index]?.key
  // biome-ignore lint/correctness/useExhaustiveDependencies: another page is what it waits for
  useLayoutEffect(() => {
    tellTitle()
    enterPage(top.current as unknown as HTMLElement)
  }, [open])
  return render(
    <View style={StyleSheet.absoluteFill}>
      {state.routes.map(({ key }, index) => {
        const page = descriptors[key]
        const display = index === state.index ? 'flex' : 'none'
        return (
          <View
            key={key}
            ref={key === open ? top : undefined}
            style={[StyleSheet.absoluteFill, { display }, page?.options.contentStyle]}
          >
            {page?.render()}
          </View>
        )
      })}
    </View>,
  )
}

export const createPageStack = createNavigatorFactory(PageStack)
