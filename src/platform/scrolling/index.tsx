import { useEffectEvent, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import {
  ScrollView as WebScrollView,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ViewStyle,
} from 'react-native';

import type { ScrollViewComponent } from './types';
import { watchScrolling, type ScrollPhase } from './watchScrolling';

const snappingStyle = { touchAction: 'pan-y', userSelect: 'none', overscrollBehaviorX: 'contain' } as ViewStyle;

/** For a list that grows above its footer: a browser may hold the footer in place, and scroll past the new rows. */
export const keepsOffset = { overflowAnchor: 'none' } as ViewStyle;

const scrollEventOf = (node: HTMLElement) =>
  ({
    nativeEvent: {
      contentOffset: { x: node.scrollLeft, y: node.scrollTop },
      contentSize: { width: node.scrollWidth, height: node.scrollHeight },
      layoutMeasurement: { width: node.offsetWidth, height: node.offsetHeight },
    },
  }) as NativeSyntheticEvent<NativeScrollEvent>;

/** A wheel or touchpad that comes to rest counts as the end of a drag and of its momentum. */
export const ScrollView: ScrollViewComponent = ({
  ref,
  style,
  snapToOffsets,
  contentOffset,
  onScrollBeginDrag,
  onScrollEndDrag,
  onMomentumScrollEnd,
  ...rest
}) => {
  const view = useRef<WebScrollView>(null);
  useImperativeHandle(ref, () => view.current!, []);

  const report = useEffectEvent((phase: ScrollPhase, node: HTMLElement) =>
    ({ onScrollBeginDrag, onScrollEndDrag, onMomentumScrollEnd })[phase]?.(scrollEventOf(node)),
  );
  const getSnapOffsets = useEffectEvent(() => snapToOffsets);

  const { x, y } = contentOffset ?? {};
  useLayoutEffect(() => {
    if (x || y) view.current?.scrollTo({ x, y, animated: false });
  }, [x, y]);

  useLayoutEffect(() => {
    const node: unknown = view.current?.getScrollableNode();
    if (!(node instanceof HTMLElement)) return;
    return watchScrolling(node, { report: (phase) => report(phase, node), getSnapOffsets: () => getSnapOffsets() });
  }, []);

  return <WebScrollView {...rest} ref={view} style={[style, snapToOffsets && snappingStyle]} />;
};
