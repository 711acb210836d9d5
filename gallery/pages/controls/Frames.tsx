/*
 * Shows the pieces that frame a form or a screen: banners, bottom bar, empty view, sheet and the
 * form hook. The banners and views are static, while ContactForm runs through checking, waiting
 * and refusal against a pretend server. The sheet example opens a real sheet through the overlay
 * provider, so it works only below that provider.
 */
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {APIErrorBanner} from '@/foundation/controls/status/APIErrorBanner';
import {BottomBar} from '@/foundation/controls/forms/BottomBar';
import {EmptyView} from '@/foundation/controls/status/EmptyView';
import {ErrorBanner} from '@/foundation/controls/status/ErrorBanner';
import {ProblemBanner} from '@/foundation/controls/status/ProblemBanner';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoLabelTextInput} from '@/foundation/controls/fields/RuvoLabelTextInput';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {useForm} from '@/foundation/controls/forms/useForm';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {CommonStyles, TextStyle} from '@/foundation/theme/theme';
import type {Entry} from '../../App';

/**
 * Stands in for a request, long enough for the loading button to be seen.
 */
const oneSecond = () => new Promise((done) => setTimeout(done, 1000));

/** Accepts any e-mail address but one, which is taken. */
function ContactForm() {
  // The keys of values tie the form together: the checks use the same names, and form.field takes
  // one to produce the props of its input.
  const form = useForm({
    values: {Name: '', Email: ''},
    checks: {
      // A check gives false when the value is fine and the message otherwise. Trimming makes a
      // name of blanks count as missing: '  ' becomes '', so the message is returned.
      Name: (name) => !name.trim() && 'Please enter your name',
      Email: (email) => !email.includes('@') && 'Please enter a valid email address',
    },
    // A refusal is returned as text, not thrown. Any other address ends without a return, so the
    // promise resolves to undefined.
    submit: async ({Email}) => {
      await oneSecond();
      if (Email.startsWith('taken')) return 'This email address belongs to another account';
    },
  });
  return (
    <View style={{gap: 16}}>
      <APIErrorBanner {...form.banner} />
      <RuvoLabelTextInput label="Name" placeholder="Your name" {...form.field('Name')} />
      <RuvoLabelTextInput label="Email" placeholder="taken@ruvo.example is refused" {...form.field('Email')} />
      <View style={{flexDirection: 'row'}}>
        <RuvoLoadingButton title="Save" isLoading={form.isSubmitting} onPress={form.submit} />
      </View>
    </View>
  );
}

/**
 * The names double as React keys in the sheet, so they must not repeat.
 */
const skills = ['Illustration', 'Logo design', 'Typography', 'Packaging', 'Web design', 'Copywriting', 'Video editing'];

/**
 * Takes close from the same hook that opened the sheet, so no callback has to be passed in. Both
 * buttons merely close it; no choice is reported back.
 */
function ChooseSkill() {
  const {close} = useBottomSheet();
  return (
    <SheetFrame
      title="Choose a skill"
      actions={
        <>
          <RuvoOutlineButton title="Cancel" onPress={close} />
          <RuvoButton title="Choose" onPress={close} />
        </>
      }
    >
      <ScrollView>
        {skills.map((skill) => (
          <Text key={skill} style={styles.row}>
            {skill}
          </Text>
        ))}
      </ScrollView>
    </SheetFrame>
  );
}

/**
 * The sheet gets a fixed height of 340, and the rows sit in a ScrollView so that those which do
 * not fit can still be reached.
 */
function OpenListSheet() {
  const sheet = useBottomSheet();
  return (
    <RuvoOutlineButton
      title="Open"
      onPress={() => sheet.open({content: <ChooseSkill />, height: 340, avoidKeyboard: true})}
    />
  );
}

const styles = StyleSheet.create({row: {...TextStyle.REGULAR_LARGE, paddingHorizontal: 16, paddingVertical: 12}});

/**
 * EmptyView is given a height because it has no size of its own to show in the page. The
 * ProblemBanner without a problem is there to compare its space with the filled one above it.
 */
export default [
  {name: 'useForm', states: {normal: <ContactForm />}},
  {name: 'SheetFrame', states: {normal: <OpenListSheet />}},
  {
    name: 'BottomBar',
    states: {
      normal: (
        <BottomBar>
          <RuvoOutlineButton title="Decline" />
          <RuvoButton title="Hire" />
        </BottomBar>
      ),
    },
  },
  {
    name: 'EmptyView',
    height: 280,
    states: {
      normal: <EmptyView title="This country can not be found" />,
      'with an icon and an action': (
        <EmptyView icon="search" title="No jobs match your search">
          <View style={CommonStyles.row}>
            <RuvoButton title="Clear filters" paddingStart={24} paddingEnd={24} />
          </View>
        </EmptyView>
      ),
    },
  },
  {name: 'ErrorBanner', states: {normal: <ErrorBanner text="Your card was declined." />}},
  {
    name: 'ProblemBanner',
    states: {
      normal: <ProblemBanner problem="Incorrect Code. Please try again." />,
      'keeps its space': <ProblemBanner />,
    },
  },
] satisfies Entry[];
