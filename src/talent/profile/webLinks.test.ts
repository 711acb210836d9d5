import {getWebLinks} from './webLinks';

const links = {
  LinkedInLink: 'http://linkedin.com/in/ada',
  FacebookLink: 'https://www.facebook.com/ada',
  WebsiteURL: 'ada.example',
};
const social = ['https://linkedin.com/in/ada', 'https://m.facebook.com/ada'];

test.each([
  [{MembershipType: 'Business'}, [...social, 'https://ada.example']],
  [{MembershipType: 'Basic'}, []],
  [{MembershipType: 'Basic+'}, []],
  [{MembershipType: null}, social],
  [{MembershipType: 'Business', LinkedInLink: null, FacebookLink: '', WebsiteURL: 'javascript:alert(1)'}, []],
])('%j links to %j', (details, urls) => expect(getWebLinks({...links, ...details}).map(({url}) => url)).toEqual(urls));
