/*
 * Shows the app's headers and the search field with different titles, options and extras. What a
 * header shows comes partly from its props and partly from HeaderShellContext, which the examples
 * with alerts supply through WithAlerts. The handlers do nothing, so pressing an option has no
 * effect beyond the header itself.
 */
import type {ReactNode} from 'react';
import {Text, View} from 'react-native';
import {AuthHeader} from '@/foundation/controls/headers/AuthHeader';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {HeaderShellContext} from '@/foundation/controls/headers/headerShell';
import {RuvoSearchHeader} from '@/foundation/controls/headers/RuvoSearchHeader';
import {RuvoTitleHeader} from '@/foundation/controls/headers/RuvoTitleHeader';
import {Search} from '@/foundation/controls/fields/Search';
import {SubTitleProgress} from '@/foundation/controls/headers/SubTitleProgress';
import {TextStyle} from '@/foundation/theme/theme';
import type {Entry} from '../../App';

/**
 * Options and fields that need a handler get this one, so that they are drawn as usable without
 * leading anywhere.
 */
const none = () => {};
/**
 * `as const` keeps the icon's type as the literal 'more'; a plain object would widen it to string,
 * which a prop that accepts only known icon names would refuse.
 */
const more = {icon: 'more', onPress: none} as const;

/**
 * Wraps a header in the context value that the app's shell would otherwise provide. Headers
 * outside this wrapper read the context's default, which is why the same RuvoTitleHeader appears
 * both with and without it.
 */
const WithAlerts = ({children}: {children: ReactNode}) => (
  <HeaderShellContext value={{hasAlerts: true, openDrawer: none, onPressPostAJob: none}}>{children}</HeaderShellContext>
);

/**
 * A subTitle may be text or a function that returns an element, as in the wizard step, which draws
 * step 2 of 6. Options vary likewise: an icon or a text, a badge count of 3, or a disabled one
 * that needs no onPress.
 */
export default [
  {
    name: 'BackButtonHeader',
    states: {
      normal: <BackButtonHeader title="Invoice" rightOptions={[{icon: 'download', onPress: none}, more]} />,
      'with a search': <BackButtonHeader title="Quotes" subTitle="12 received" searchEnabled />,
      'long text': (
        <BackButtonHeader
          title="Brand design for a small company that sells chairs"
          subTitle="Posted by Brandt Interiors in Hamburg, Germany"
          rightOptions={[more]}
        />
      ),
      'a step of a wizard': (
        <BackButtonHeader
          title="Post a Job"
          subTitle={() => <SubTitleProgress totalStep={6} step={2} />}
          rightOptions={[{text: 'Preview', onPress: none}]}
        />
      ),
      'without a way back, options disabled or with a count': (
        <BackButtonHeader
          title="Files"
          showBackButton={false}
          rightOptions={[
            {icon: 'filter', badgeCount: 3, onPress: none},
            {icon: 'share', disable: true},
          ]}
        />
      ),
    },
  },
  {
    name: 'RuvoSearchHeader',
    states: {
      normal: <RuvoSearchHeader placeholder="Search jobs" rightOptions={[{icon: 'filter', onPress: none}]} />,
      'with alerts and "Post a Job"': (
        <WithAlerts>
          <RuvoSearchHeader placeholder="Search freelancers" showPostJobButton />
        </WithAlerts>
      ),
      'search disabled': <RuvoSearchHeader placeholder="Search messages" searchEnabled={false} />,
      'with a view below': (
        <RuvoSearchHeader
          placeholder="Search"
          headerBottomView={
            <View style={{paddingHorizontal: 16, paddingBottom: 12}}>
              <Text style={TextStyle.REGULAR_MEDIUM}>128 jobs</Text>
            </View>
          }
        />
      ),
    },
  },
  {
    name: 'RuvoTitleHeader',
    states: {
      normal: <RuvoTitleHeader title="Invoices" subTitle="Last 30 days" rightOptions={[more]} />,
      'with alerts': (
        <WithAlerts>
          <RuvoTitleHeader title="Invoices" />
        </WithAlerts>
      ),
    },
  },
  {name: 'AuthHeader', states: {normal: <AuthHeader />}},
  {
    name: 'Search',
    states: {
      normal: <Search placeholder="City, State or Country" onEnter={none} />,
      disabled: <Search placeholder="City, State or Country" onEnter={none} editable={false} />,
    },
  },
] satisfies Entry[];
