import type * as Native from './filePart';

export const appendFile: typeof Native.appendFile = async (form, field, {uri, name, type}) => {
  const content = await (await fetch(uri)).blob();
  form.append(field, new File([content], name, {type}));
};
