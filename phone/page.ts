// Helpers that create the elements of the phone simulator.

type Child = Node | string | null | undefined | false;

export const element = <T extends keyof HTMLElementTagNameMap>(
  tag: T,
  fields: Partial<HTMLElementTagNameMap[T]> = {},
  ...children: Child[]
): HTMLElementTagNameMap[T] => {
  const made = Object.assign(document.createElement(tag), fields);
  made.append(...children.filter((child): child is Node | string => Boolean(child)));
  return made;
};

export const group = (title: string, ...rows: Child[]) =>
  element('details', { className: 'group', open: true }, element('summary', {}, title), ...rows);

const row = (label: string, control: Node) =>
  element('label', { className: 'row' }, element('span', {}, label), control);

export const choice = (
  label: string,
  options: Record<string, string>,
  value: string,
  onChange: (value: string) => void,
) => {
  const select = element('select', { onchange: () => onChange(select.value) });
  for (const [option, text] of Object.entries(options)) {
    select.append(element('option', { value: option, selected: option === value }, text));
  }
  return row(label, select);
};

export const toggle = (label: string, isOn: boolean, onChange: (isOn: boolean) => void) => {
  const box = element('input', { type: 'checkbox', checked: isOn, onchange: () => onChange(box.checked) });
  return row(label, box);
};

export const field = (label: string, value: string, onChange: (value: string) => void) => {
  const input = element('input', { value, onchange: () => onChange(input.value) });
  return row(label, input);
};

export const note = (label: string, text: string) => row(label, element('output', {}, text));

export const buttons = (actions: Record<string, () => unknown>) =>
  element(
    'div',
    { className: 'buttons' },
    ...Object.entries(actions).map(([text, onclick]) => element('button', { onclick }, text)),
  );
