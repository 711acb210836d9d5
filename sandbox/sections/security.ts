import {route} from '../frame/route';
import {countryOf} from '../state/accounts';

export const securityRoutes = [
  route('GET accounts/accountsecurity/getaccountsecuritydetails/', {who: 'user'}, ({account}) => {
    const {security} = account;
    const question = security.questions.find(({SequenceOrder}) => SequenceOrder === security.asks);
    return {
      SecurityType: security.type,
      IsUserHasVerifiedPhoneNumber: account.isPhoneVerified,
      IsSkipAttemptsLeft: security.skipsLeft > 0,
      SecurityQuestionDetails: {Question: question?.Question ?? '', SequenceOrder: question?.SequenceOrder ?? 0},
      PhoneDetails: {
        MaskedPhoneNumber: account.phone && `******${account.phone.slice(-4)}`,
        IsSMSBlocked: false,
        CountryAbbreviation: countryOf(account).code,
      },
    };
  }),
];
