import type {ReactNode} from 'react';
import {ScrollView, StyleSheet, Text, useWindowDimensions, View} from 'react-native';
import {Loader} from '@/foundation/controls/status/Loader';
import {SingleTapTouchableOpacity} from '@/foundation/controls/buttons/SingleTapTouchableOpacity';
import {date} from '@/foundation/helpers/dates';
import {downloadFile} from '@/foundation/media/downloadFile';
import {FileIconUrl} from '@/foundation/media/fileIcons';
import {RenderHtmlComponent} from '@/foundation/media/RenderHtmlComponent';
import {OverlayProvider, useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {isEmployer, isFreelancer, TestIDType} from '@/foundation/theme/constants';
import {RuvoImage} from '@/foundation/theme/RuvoImage';
import {CardStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {FreelancerPortfolioDetails} from '@/talent/portfolios/FreelancerPortfolioDetails';
import {PortfolioComponent} from '@/talent/shared/PortfolioComponent';
import {describeAgreement, type ShownTerms} from './quoteTerms';

interface Props {
  quoteInfo: ShownTerms;
  /** Whose portfolio the work collections come from. */
  freelancer: {ScreenName: string; RuvoId?: number};
  loading?: boolean;
}

/** The terms of a quote, for the employer and for the freelancer who sent it. */
export function DetailsTab({quoteInfo: terms, freelancer, loading}: Props) {
  if (loading) return <Loader size="large" style={styles.loader} />;
  return (
    <View style={styles.page}>
      {!!terms.QuoteSentDate && (
        <Text style={styles.grey} testID={TestIDType.Text + 'DTQuoteDate'}>
          {isEmployer ? 'Quote received on ' : 'Quote sent on '}
          <Text style={TextStyle.MEDIUM_MEDIUM}>{date(terms.QuoteSentDate, 'shortDate')}</Text>
        </Text>
      )}
      <Conditions {...terms} />
      <Agreement {...terms} />
      <ScopeOfWork html={terms.ScopeOfWork} />
      <WorkCollections items={terms.WorkCollections} freelancer={freelancer} />
      <Attachments files={terms.Attachments} />
      {terms.PrivateTransactions && (
        <View style={styles.section} testID={TestIDType.View + 'PrivateTxn'}>
          <Heading>Private Transaction</Heading>
          <Text style={TextStyle.REGULAR_MEDIUM}>
            Earnings and feedback for transaction related to this job will not be published.
          </Text>
        </View>
      )}
    </View>
  );
}

const Heading = ({children, testID}: {children: ReactNode; testID?: string}) => (
  <Text role="heading" style={TextStyle.MEDIUM_LARGE} testID={testID}>
    {children}
  </Text>
);

function Conditions({SubmittedBy, VaultraRequired, VaultraText, employerFee, AutopayDuration}: ShownTerms) {
  const lines = [
    isFreelancer && {key: 'SubmittedBy', label: 'Submitted by', value: SubmittedBy},
    VaultraRequired && {key: 'Vaultra', label: 'Vaultra Required', value: VaultraText},
    employerFee && {key: 'SplitFee', label: 'Split Job Fee', value: employerFee},
    AutopayDuration && {key: 'AutoPay', label: 'AutoPay', value: `${AutopayDuration} Days`},
  ].filter((line) => !!line);
  if (!lines.length) return null;
  return (
    <View style={styles.section}>
      {lines.map(({key, label, value}) => (
        <View key={key} style={styles.line} testID={TestIDType.View + key}>
          <Text style={TextStyle.REGULAR_MEDIUM}>{label}</Text>
          <Text style={styles.value}>{value}</Text>
        </View>
      ))}
    </View>
  );
}

function Agreement(terms: ShownTerms) {
  const {heading, items = [], note} = describeAgreement(terms);
  return (
    <View style={styles.section}>
      <Heading testID={TestIDType.Text + 'AgreementType'}>{heading}</Heading>
      {items.map(({title, detail, amount}, index) => (
        <View key={index} style={styles.box}>
          <View style={styles.item}>
            <Text style={TextStyle.MEDIUM_MEDIUM}>{title}</Text>
            <Text style={styles.grey}>{detail}</Text>
          </View>
          <Text style={TextStyle.MEDIUM_MEDIUM}>{amount}</Text>
        </View>
      ))}
      {!!note && (
        <View style={styles.box}>
          <Text style={[styles.grey, styles.item]}>{note}</Text>
        </View>
      )}
    </View>
  );
}

function ScopeOfWork({html}: {html?: string | null}) {
  const {width} = useWindowDimensions();
  if (!html) return null;
  return (
    <View style={styles.text}>
      <Heading>Scope of Work</Heading>
      <RenderHtmlComponent contentWidth={width - 2 * MARGIN} source={{html}} />
    </View>
  );
}

type WorkCollection = NonNullable<ShownTerms['WorkCollections']>[number];

function WorkCollections({items, freelancer}: {items?: WorkCollection[] | null; freelancer: Props['freelancer']}) {
  const sheet = useBottomSheet();
  if (!items?.length) return null;

  const open = ({PortfolioID, PortfolioName}: WorkCollection) =>
    sheet.open({
      content: (
        <OverlayProvider>
          <FreelancerPortfolioDetails
            selectedPortfolio={{PortfolioId: PortfolioID, PortfolioName}}
            selectedFreelancerProfile={freelancer}
            fromFLProfileProvider={false}
          />
        </OverlayProvider>
      ),
    });

  return (
    <View style={styles.section}>
      <Heading>Work Collections</Heading>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.collections}
        contentContainerStyle={styles.cards}
        testID={TestIDType.List + 'DTWorkCollections'}
      >
        {items.map((item, index) => (
          <PortfolioComponent
            key={item.PortfolioID}
            item={item}
            index={index}
            width={175}
            uri={item.PortfolioCoverImage}
            onPress={open}
          />
        ))}
      </ScrollView>
    </View>
  );
}

function Attachments({files}: {files: ShownTerms['Attachments']}) {
  if (!files?.length) return null;
  return (
    <View style={styles.section} testID={TestIDType.List + 'DTAttachments'}>
      <Heading>Attachments</Heading>
      {files.map(({FileURL, FileName}, index) => (
        <SingleTapTouchableOpacity
          key={FileURL}
          onPress={() => downloadFile(FileURL, FileName)}
          style={styles.file}
          testID={`${TestIDType.Action}DTAttachment${index}`}
        >
          <RuvoImage uri={FileIconUrl(FileURL)} imgStyle={styles.fileIcon} noBorder />
          <Text numberOfLines={1} style={styles.fileName}>
            {FileName}
          </Text>
        </SingleTapTouchableOpacity>
      ))}
    </View>
  );
}

const MARGIN = 16;
const box = {...CardStyles.outlinedCard, flexDirection: 'row', gap: 12, padding: 12} as const;

const styles = StyleSheet.create({
  loader: {marginTop: 40},
  page: {gap: 24, paddingHorizontal: MARGIN, paddingVertical: 24},
  section: {gap: 12},
  // HTML paragraphs have their own top margin.
  text: {gap: 4},
  grey: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  line: {flexDirection: 'row', justifyContent: 'space-between', gap: 16},
  value: {...TextStyle.MEDIUM_MEDIUM, flex: 1, textAlign: 'right'},
  box,
  item: {flex: 1, gap: 4},
  // Lets the cards scroll to the edges of the screen.
  collections: {marginHorizontal: -MARGIN},
  cards: {paddingHorizontal: MARGIN, gap: 8},
  file: {...box, alignItems: 'center'},
  fileIcon: {width: 32, height: 32},
  fileName: {...TextStyle.REGULAR_MEDIUM, flex: 1},
});
