/*
 * Loads one portfolio piece by its id and shows it in the sliding details frame: its files in
 * order, then its services and skills as chips. What depends on the profile, such as the details
 * and the button renderer, comes in as props instead of from the profile context, so the view can
 * be used outside the profile sheet. A file is drawn by its type as a picture, as rendered HTML or
 * as a link that downloads it, and other types draw nothing.
 */
import {ScrollView, StyleSheet, View} from 'react-native';
import {FreelancersService} from '@/api/FreelancersService';
import {useRequest} from '@/api/hooks/useRequest';
import {unwrap} from '@/api/http/guards';
import type {FreelancerProfileDetails, PortfolioFile, PortfolioRecord} from '@/api/records/freelancers';
import {WhenLoaded} from '@/foundation/controls/status/LoadFailed';
import {downloadFile} from '@/foundation/media/downloadFile';
import {FileIconUrl} from '@/foundation/media/fileIcons';
import {RenderHtmlComponent} from '@/foundation/media/RenderHtmlComponent';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {TestIDType, windowWidth} from '@/foundation/theme/constants';
import {RuvoImage} from '@/foundation/theme/RuvoImage';
import {CommonStyles} from '@/foundation/theme/theme';
import {DetailsOverlay, OverlayLoader} from '../profile/DetailsOverlay';
import type {Profile} from '../profile/profileContext';
import {Section} from '../profile/Section';
import {AttachmentLink} from '../shared/AttachmentLink';
import {FreelancerSkills} from '../shared/FreelancerSkills';
import {splitSkills} from '../shared/lists';

interface Props {
  selectedPortfolio: {PortfolioId: number; PortfolioName: string};
  selectedFreelancerProfile: {ScreenName: string; RuvoId?: number};
  /** False outside the profile sheet, for a quote's work samples: no heart, no WhatsApp icon, no buttons. */
  fromFLProfileProvider?: boolean;
  /**
   * Read here for the WhatsApp flag and handed on to the button renderer; while it is undefined
   * the icon stays hidden.
   */
  freelancerDetails?: FreelancerProfileDetails;
  getGetAQuoteRehireButtons?: Profile['getGetAQuoteRehireButtons'];
  onBack?: () => void;
}

/** Fills its parent. A PDF opens in a sheet, so as a sheet's content it needs an `OverlayProvider` around it. */
export function FreelancerPortfolioDetails({
  selectedPortfolio: {PortfolioId, PortfolioName},
  selectedFreelancerProfile,
  fromFLProfileProvider = true,
  freelancerDetails,
  getGetAQuoteRehireButtons,
  onBack,
}: Props) {
  // Both are looked up here and passed to the button renderer, so its buttons act on the overlays
  // that surround this view.
  const sheet = useBottomSheet();
  const snackBar = useSnackBar();
  const request = useRequest(
    async (cancelToken) => unwrap(await FreelancersService.getFreelancerPortfolioDetails(PortfolioId, cancelToken)),
    {deps: [PortfolioId]},
  );

  // The buttons stand outside WhenLoaded, so they don't wait for the portfolio and stay when its
  // request fails.
  return (
    <DetailsOverlay
      name="PF"
      freelancer={selectedFreelancerProfile}
      subtitle={`Portfolio: ${PortfolioName ?? ''}`}
      onBack={onBack}
      showsHeart={fromFLProfileProvider}
      showsWhatsApp={fromFLProfileProvider && freelancerDetails?.IsWhatsAppConnectAllowed}
    >
      <WhenLoaded request={request} skeleton={<OverlayLoader name="PF" />}>
        {(portfolio) => <PortfolioBody portfolio={portfolio} />}
      </WhenLoaded>
      {fromFLProfileProvider && getGetAQuoteRehireButtons?.(freelancerDetails, sheet, snackBar)}
    </DetailsOverlay>
  );
}

function PortfolioBody({portfolio: {Files, Services, Skills}}: {portfolio: PortfolioRecord}) {
  // The copy matters because sort works in place and would otherwise reorder the loaded record.
  // DisplayIndex values 3, 1, 2 come out as 1, 2, 3, and null Files give an empty list.
  const files = [...(Files ?? [])].sort((a, b) => a.DisplayIndex - b.DisplayIndex);
  // In the services' flatMap an empty array adds nothing, so a service without a name is dropped
  // instead of giving an empty chip.
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      style={CommonStyles.flex}
      contentContainerStyle={styles.body}
      testID={TestIDType.List + 'PF'}
    >
      {files.map((file, index) => (
        <View key={index} style={styles.block}>
          <PortfolioFileTypeComponent item={file} index={index} />
        </View>
      ))}
      <Chips title="Related Services" texts={Services?.flatMap(({ServiceName}) => ServiceName || []) ?? []} />
      <Chips title="Skills & Industries" texts={splitSkills(Skills)} />
    </ScrollView>
  );
}

function PortfolioFileTypeComponent({item, index}: {item: PortfolioFile; index: number}) {
  const bottomSheet = useBottomSheet();
  const {type, FileURL, FileName, FileType} = item;
  if (!FileURL) return null;

  // For text and music FileURL is handed over as the HTML itself, not as an address to load. The
  // content width is the window less the body's padding of 16 on both sides, so 390 gives 358.
  switch (type) {
    case 'image':
      return <RuvoImage uri={FileURL} resizeMode="contain" imgStyle={styles.image} showLoader />;
    case 'text':
    case 'music':
      return <RenderHtmlComponent contentWidth={windowWidth - 32} source={{html: FileURL}} />;
    // This type can also hold PDFs, which is why isPdf looks at FileType and not at type.
    case 'excel': {
      const options = {showAlert: true, showPreview: true, openPdfViewer: true, isPdf: FileType === 'pdf', bottomSheet};
      return (
        <AttachmentLink
          title={FileName}
          iconUrl={FileIconUrl(FileURL)}
          onPress={() => downloadFile(FileURL, FileName, options)}
          testID={`${TestIDType.Action}PFFile${index}`}
        />
      );
    }
    default:
      return null;
  }
}

/**
 * An empty list gives false, so the heading doesn't stand there without chips.
 */
const Chips = ({title, texts}: {title: string; texts: string[]}) =>
  texts.length > 0 && (
    <Section title={title} style={[styles.block, styles.chips]}>
      <FreelancerSkills Skills={texts} maxLength={-1} />
    </Section>
  );

const styles = StyleSheet.create({
  body: {paddingHorizontal: 16, paddingTop: 16},
  block: {marginBottom: 24},
  chips: {gap: 0, paddingTop: 0},
  image: {width: '100%', height: 268},
});
