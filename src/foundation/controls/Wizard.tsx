import {createContext, use, useState, type ComponentType} from 'react';
import {StyleSheet, View} from 'react-native';
import {goBack} from '../platform/navigation';
import {useBackKey} from '../platform/useBackKey';
import {TestIDType} from '../theme/constants';
import {APIErrorBanner} from './APIErrorBanner';
import {BackButtonHeader} from './BackButtonHeader';
import {FormFrame} from './FormFrame';
import {RuvoLoadingButton} from './RuvoLoadingButton';
import {SubTitleProgress} from './SubTitleProgress';
import {useForm, type Checks, type Messages} from './useForm';

/** In the order in which they come. */
export type WizardSteps<Draft> = readonly {
  title: string;
  /** Edits the draft through `useDraft`, and nothing else. */
  content: ComponentType;
  checks?: Checks<Draft>;
  isSkipped?: (draft: Draft) => boolean;
}[];

type DraftForm<Draft extends object> = ReturnType<typeof useForm<Draft>>;
const DraftContext = createContext<DraftForm<any> | undefined>(undefined);

/** The one form that all steps fill in: `useDraft<Invoice>().field('Title')`. */
export const useDraft = <Draft extends object>() => use(DraftContext) as DraftForm<Draft>;

interface Props<Draft> {
  steps: WizardSteps<Draft>;
  /** To begin with. */
  draft: Draft;
  /** Of the last step's button. */
  finishTitle: string;
  /** As `submit` of a form. */
  finish: (draft: Draft) => Promise<string | Messages<Draft> | void>;
  /** Of the first step's way back, instead of going back one screen. */
  onLeave?: () => void;
}

/** Leads through a table of steps. "Next" goes on when the checks of the step pass; the way back keeps the draft. */
export function Wizard<Draft extends object>({steps, draft, finishTitle, finish, onLeave}: Props<Draft>) {
  const [current, setCurrent] = useState(0);

  const step = steps[current];
  const form = useForm({
    values: draft,
    checks: step.checks,
    submit: (values) => {
      const next = steps.findIndex((other, i) => i > current && !other.isSkipped?.(values));
      if (next < 0) return finish(values);
      setCurrent(next);
    },
  });
  const shown = steps.filter((other) => !other.isSkipped?.(form.values));
  const position = shown.indexOf(step);

  function stepBack() {
    if (position > 0) setCurrent(steps.indexOf(shown[position - 1]));
    return position > 0;
  }
  useBackKey(stepBack);

  return (
    <DraftContext value={form}>
      <FormFrame
        page={current}
        header={
          <BackButtonHeader
            title={step.title}
            subTitle={() => <SubTitleProgress totalStep={shown.length} step={position + 1} />}
            onBackPress={() => stepBack() || (onLeave ?? goBack)()}
          />
        }
        actions={
          <RuvoLoadingButton
            title={position === shown.length - 1 ? finishTitle : 'Next'}
            isLoading={form.isSubmitting}
            onPress={form.submit}
            testID={TestIDType.Action + 'Next'}
          />
        }
      >
        <View style={styles.step}>
          <APIErrorBanner {...form.banner} />
          <step.content />
        </View>
      </FormFrame>
    </DraftContext>
  );
}

const styles = StyleSheet.create({step: {gap: 16}});
