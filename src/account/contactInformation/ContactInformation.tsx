/*
 * Shows the contact record as a page of sections, each of which changes its own part. Names are
 * edited in place, while the e-mail address, the phone number and the address open a sheet or
 * another screen. The record and the actions come from useContactInformation; an action that
 * succeeds updates the store, and the page then renders again with the new values. Employers also
 * get the company name, freelancers the Skype name.
 */
import {useRef} from 'react';
import {Text, type ScrollView} from 'react-native';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {WhenLoaded} from '@/foundation/controls/status/LoadFailed';
import {isEmployer, isFreelancer, isIOS} from '@/foundation/theme/constants';
import {TextStyle} from '@/foundation/theme/theme';
import {textStyles} from '../shared/textStyles';
import {ValueBox} from '../shared/ValueBox';
import {AddressSection} from './AddressSection';
import {checkCompanyName, checkFullName, checkSkypeName} from './contactRules';
import {InPlaceField} from './InPlaceField';
import {PhoneSection} from './PhoneSection';
import {useContactInformation} from './useContactInformation';
import {VerifiedMark} from './VerifiedMark';

/** The user's contact record, which is changed piece by piece. */
export function ContactInformation() {
  // `record` is the request state that WhenLoaded needs, with data, error and reload. The
  // remaining members are the actions, which are handed down to the sections.
  const {record, ...actions} = useContactInformation();
  // Needed only for Skype, the last field on the page, whose error message would otherwise appear
  // below the visible part.
  const page = useRef<ScrollView>(null);

  // The three in-place fields treat blanks differently. The full name is normalised when it is
  // compared and saved, so extra blanks between words vanish. The company name is trimmed in its
  // check, on saving and, through isTrimmed, on leaving the field. The Skype name is sent exactly
  // as typed, because its check refuses text with white space in it. Keep the check and the save
  // action of a field in step when changing either.
  return (
    <FormFrame ref={page} header={<BackButtonHeader title="Contact Information" />}>
      <WhenLoaded request={record}>
        {(detail) => (
          <>
            <Text role="heading" style={TextStyle.BOLD_LARGE}>
              Personal Information
            </Text>
            <InPlaceField
              label="Full Name"
              name="FullName"
              stored={detail.Name}
              emptyAction="Edit"
              check={checkFullName}
              onSave={actions.saveFullName}
              maxLength={100}
              keyboardType={isIOS ? 'ascii-capable' : 'visible-password'}
              autoCapitalize="words"
              autoComplete="name"
            />
            {isEmployer && (
              <InPlaceField
                label="Company Name"
                name="CompanyName"
                stored={detail.CompanyName}
                isTrimmed
                check={checkCompanyName}
                onSave={actions.saveCompanyName}
                maxLength={100}
                autoCapitalize="words"
              />
            )}

            <Text role="heading" style={textStyles.heading}>
              Email & Phone Number
            </Text>
            <Text style={textStyles.label}>Email</Text>
            <ValueBox
              value={detail.Email}
              after={detail.IsEmailVerified && <VerifiedMark of="Email" isVerified />}
              action={{title: 'Edit', label: 'Edit Email', name: 'EditEmail', onPress: actions.editEmail}}
            />
            <PhoneSection detail={detail} onAllowWhatsApp={actions.allowWhatsApp} />

            <AddressSection detail={detail} onChange={actions.changeAddress} />

            {isFreelancer && (
              <>
                <Text role="heading" style={textStyles.heading}>
                  Instant Messaging
                </Text>
                <InPlaceField
                  label="Skype"
                  name="Skype"
                  stored={detail.Skype}
                  check={checkSkypeName}
                  // The message appears below the last field; wait until it has been laid out.
                  onProblem={() => setTimeout(() => page.current?.scrollToEnd(), 100)}
                  onSave={actions.saveSkypeName}
                  maxLength={60}
                  autoCapitalize="none"
                />
              </>
            )}
          </>
        )}
      </WhenLoaded>
    </FormFrame>
  );
}
