import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {RuvoOutlineLoadingButton} from '@/foundation/controls/buttons/RuvoOutlineLoadingButton';
import {DotSeparatedRow} from '@/foundation/controls/display/SeparatorDot';
import {ServiceSkills} from '@/foundation/controls/display/ServiceSkills';
import {currency} from '@/foundation/helpers/money';
import {breakAfterAmpersand} from '@/foundation/helpers/text';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoImage} from '@/foundation/theme/RuvoImage';
import {CardStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {useAddEditService} from './AddEditServiceProvider';
import {DescriptionPreview} from './DescriptionPreview';
import {ResumeName} from './resume';
import {headlineOf, pictureOf, type PortfolioChoice, type ServiceRecord} from './serviceRecord';
import {Field, greyText, StepFrame} from './stepParts';
import {useSaveButtons} from './useSaveButtons';

/** The item as employers will see it, with the buttons that save it. */
export function AddServicePreview() {
  const {forService, isEditService, serviceDetails: record, selectedSkills, portfolios} = useAddEditService();
  const button = useSaveButtons();
  const attached = portfolios.filter(({IsSelected}) => IsSelected);

  return (
    <StepFrame
      actions={
        isEditService ? (
          <RuvoLoadingButton {...button('Save')} />
        ) : (
          <>
            <RuvoOutlineLoadingButton {...button('Save')} />
            <RuvoLoadingButton {...button('Publish')} />
          </>
        )
      }
    >
      <Field title={`Preview your ${forService ? 'Service' : 'Dedicated Resource'}`}>
        <RuvoImage uri={pictureOf(record)} showLoader resizeMode="cover" imgStyle={styles.picture} />
        <Text style={TextStyle.BOLD_XLARGE}>{headlineOf(record, forService)}</Text>
        {!forService && <Text style={greyText}>{record.Title}</Text>}
        <DotSeparatedRow>
          <Text style={TextStyle.MEDIUM_MEDIUM}>{currency(record.HrlyRate, 0)}/hour</Text>
          <Text style={TextStyle.MEDIUM_MEDIUM}>
            {forService ? `${currency(record.MinBudget, 0)} min` : record.HiringDuration?.label}
          </Text>
        </DotSeparatedRow>
        <DescriptionPreview html={record.DescriptionHTML} />
      </Field>
      {!forService && (
        <Field title="Resume">
          <ResumeName file={record.ResumeFile} />
        </Field>
      )}
      {attached.length > 0 && (
        <Field title="Portfolio">
          <PortfolioCards items={attached} />
        </Field>
      )}
      <Field title="Skills">
        <CategoryPath {...record} />
        <ServiceSkills Skills={selectedSkills.map(({Key}) => Key)} maxSkills={-1} />
      </Field>
    </StepFrame>
  );
}

const PortfolioCards = ({items}: {items: PortfolioChoice[]}) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    style={styles.strip}
    contentContainerStyle={styles.cards}
  >
    {items.map(({PortfolioID, PortfolioName, PortfolioCoverImage}) => (
      <View key={PortfolioID} style={styles.card}>
        <RuvoImage uri={PortfolioCoverImage} resizeMode="cover" imgStyle={styles.cover} noBorder />
        <Text numberOfLines={2} style={styles.cardTitle}>
          {PortfolioName}
        </Text>
      </View>
    ))}
  </ScrollView>
);

const CategoryPath = ({Category, SubCategory}: ServiceRecord) => (
  <View style={styles.path}>
    <RuvoIcon name="skill" size={20} color={RuvoColor.GREY400} />
    <Text style={styles.level}>{breakAfterAmpersand(Category?.Key)}</Text>
    {SubCategory && (
      <>
        <RuvoIcon name="chevron-right" size={16} color={RuvoColor.GREY400} />
        <Text style={styles.level}>{breakAfterAmpersand(SubCategory.Key)}</Text>
      </>
    )}
  </View>
);

const styles = StyleSheet.create({
  picture: {height: 248, borderRadius: 8, marginVertical: 8},
  // Scrolls from edge to edge of the screen.
  strip: {marginHorizontal: -16},
  cards: {gap: 12, paddingHorizontal: 16},
  card: {...CardStyles.outlinedCard, width: 290, overflow: 'hidden'},
  cover: {height: 149},
  cardTitle: {...TextStyle.MEDIUM_MEDIUM, margin: 12},
  path: {flexDirection: 'row', alignItems: 'center', gap: 8},
  level: {...TextStyle.REGULAR_MEDIUM, flexShrink: 1},
});
