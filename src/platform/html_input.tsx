export {
  EnrichedTextInput as HtmlInput,
  type EnrichedTextInputInstance as HtmlInputHandle,
  type OnChangeStateEvent as HtmlLooks,
} from 'react-native-enriched-html'
