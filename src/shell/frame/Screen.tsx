import { type ReactNode, useState } from 'react';
import { StatusBar, useWindowDimensions, View } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useIsFocused } from '@/core/router';
import { ShiftArea } from '@/design/buttons/aim';
import { LiveScreen } from '@/design/live/LiveScreen';
import { useColorFade } from '@/design/motion/useColorFade';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { useThemeMode } from '@/design/theme/useThemeMode';
import { BRAND_GRADIENT } from '@/design/tokens/brand';
import { measure as measures, spacing } from '@/design/tokens/scales';
import { CART_SECTION, showsCartButton, showsHelper } from '@/shell/frame/dock';
import { HeroGround, Tint } from '@/shell/frame/HeroGround';
import { useFocusOnOpen } from '@/shell/frame/pageFocus';
import { type BarsProps, hasBars, ScreenBars } from '@/shell/frame/ScreenBars';
import { type BodyProps, ScreenBody } from '@/shell/frame/ScreenBody';
import { type HeadProps, ScreenHead } from '@/shell/frame/ScreenHead';
import { useFullHeight } from '@/shell/frame/useFullHeight';
import { useLaunched } from '@/shell/launch/launch';
import { LazyComponent } from '@/ui/blocks/LazyComponent';
import { useToastFloor } from '@/ui/model/ToastHost';

/** In points. In a lower window the app bar and sub-header scroll with the content, which needs the room. */
const LOW_WINDOW = 600;

const fetchShopDock = () => import('@/features/assistant/parts/ShopDock').then(({ ShopDock }) => ShopDock);

export type ScreenProps<Row = never> = BarsProps &
  BodyProps<Row> &
  HeadProps & {
    /** Shown above the content. */
    subtitle?: string;
    children?: ReactNode;
    /** False for content that scrolls by itself or not at all. */
    scroll?: boolean;
    padded?: boolean;
    /** The content's maximum width. */
    measure?: keyof typeof measures;
    /** A background in the brand's colour, or in `tint`, behind the top of the page. */
    hero?: boolean;
    tint?: string;
    /** The list has no further pages, so its end needs no room for the dock. */
    ended?: boolean;
    /** The Tab key reaches the bottom bars before the content: for endless lists, but not for forms. */
    barsFirst?: boolean;
    /** False hides the dock with the cart and the shopping assistant, unless `helper` is set. */
    dock?: boolean;
    /** Shows the dock outside of the shop's tabs, too. */
    helper?: boolean;
    /** Called by the dock's cart button instead of opening the cart. */
    onCart?: () => void;
  };

/** The frame of nearly every page: app bar, scrolling content, bottom bars and dock. */
export function Screen<Row = never>(props: ScreenProps<Row>) {
  const { hero = false, tint, scroll = true, padded = true } = props;
  const { rows, typing, onEndReached, topOn, reveal, barsFirst = false } = props;
  const { top, bottom: inset } = useSafeAreaInsets();
  const { mode } = useThemeMode();
  const { background } = useAppColors();
  const inFront = useIsFocused();
  const opening = useFocusOnOpen();
  const [brand] = BRAND_GRADIENT[mode];
  const glide = useColorFade(tint ?? brand);
  const heroTint = tint ? glide : undefined; // one shared value for all tints, so that a change doesn't re-render the content
  const margin = useSideMargin(props.measure ?? (padded ? 'page' : undefined));
  const edge = Math.max(spacing.lg, margin);
  const side = padded ? edge : edge - spacing.lg; // unpadded content has that margin itself

  const scrolls = scroll || rows !== undefined;
  const headScrolls = useFullHeight() < LOW_WINDOW && scrolls;

  const barred = hasBars(props);
  const [measured, setMeasured] = useState(0);
  const barHeight = barred ? measured : 0;
  useToastFloor(barHeight);

  const [dockHeight, setDockHeight] = useState(0);
  const dock = useLaunched() && dockOf(props);
  const dockRoom = dock && !props.ended && dockHeight ? dockHeight + spacing.md : 0;

  const content = (
    <>
      {hero && <HeroGround side={side} tint={heroTint} />}
      {headScrolls && <ScreenHead {...props} side={edge - side} />}
      {props.subtitle && (
        <Text className={`mb-lg max-w-measure-reading text-app-text-muted ${padded ? '' : 'px-lg'}`}>
          {props.subtitle}
        </Text>
      )}
      {props.children}
    </>
  );

  const bars = barred && (
    <ScreenBars
      {...props}
      side={edge - spacing.lg}
      onHeight={(height) => setMeasured((now) => height || now)} // a hidden page measures 0
    />
  );

  return (
    <LiveScreen>
      {/* Screens behind stay mounted, and mustn't set the status bar. */}
      {inFront && <StatusBar barStyle={hero || mode === 'dark' ? 'light-content' : 'dark-content'} />}
      <View
        {...opening}
        role="main"
        className="flex-1 bg-app-background outline-none"
        style={{ paddingTop: Math.max(top, spacing.sm) }}
      >
        {hero && <Tint color={glide} />}
        {!headScrolls && <ScreenHead {...props} side={edge} />}

        <KeyboardAvoidingView
          behavior="padding"
          enabled={!scroll}
          keyboardVerticalOffset={-inset}
          style={{
            flex: 1,
            minHeight: 0,
            flexDirection: barsFirst ? 'column-reverse' : 'column',
            backgroundColor: background,
          }}
        >
          {barsFirst && bars}
          {scrolls ? (
            <ShiftArea>
              <ScreenBody // gets only the props that it needs, so that it doesn't re-render with the bars
                rows={rows}
                typing={typing}
                onEndReached={onEndReached}
                topOn={topOn}
                reveal={reveal}
                hero={hero}
                padding={{
                  paddingHorizontal: side,
                  paddingBottom: spacing.lg + (barred ? 0 : inset) + dockRoom,
                }}
              >
                {content}
              </ScreenBody>
            </ShiftArea>
          ) : (
            <View className="min-h-0 flex-1 overflow-hidden bg-app-background" style={{ paddingHorizontal: side }}>
              {content}
            </View>
          )}

          {!barsFirst && bars}
        </KeyboardAvoidingView>

        {dock && (barHeight > 0 || !barred) && (
          <LazyComponent
            fetch={fetchShopDock}
            props={{ ...dock, bottom: barHeight || inset + spacing.md, onMeasure: setDockHeight }}
          />
        )}
      </View>
    </LiveScreen>
  );
}

/** The margin at each side of content with a maximum width. */
function useSideMargin(measure: keyof typeof measures | undefined) {
  const { width } = useWindowDimensions();
  return measure ? Math.max(0, (width - measures[measure]) / 2) : 0;
}

type DockProps = Pick<ScreenProps, 'dock' | 'helper' | 'tabs' | 'activeTab' | 'onTabSelect' | 'onCart'>;

/** The dock's props, or null for a screen without it. */
function dockOf({ dock = true, helper, tabs, activeTab, onTabSelect, onCart }: DockProps) {
  const shop = dock && tabs && onTabSelect ? tabs : [];
  if (!helper && !showsHelper(activeTab, shop)) return null;
  const toCart = showsCartButton(activeTab, shop) ? () => onTabSelect?.(CART_SECTION) : undefined;
  return { onCart: onCart ?? toCart };
}
