import React from 'react';
import { AutogrowTextInput } from '@/components/fields/AutogrowTextInput';
import { DropDown } from '@/components/fields/DropDown';
import { OutlinedTextInput } from '@/components/fields/OutlinedTextInput';
import { TextInputWithBorder } from '@/components/fields/TextInputWithBorder';
import { TextInputWithLabel } from '@/components/fields/TextInputWithLabel';
import { TextInputWithMask } from '@/components/fields/TextInputWithMask';
import { Live, type Examples } from '../example';

const phone = { mask: '(999) 999-9999' };
const months = ['January', 'February', 'March', 'April', 'May', 'June', 'July'];
const states = ['Texas', 'Ohio', { name: 'Nevada', disabled: true }, 'Maine', 'Utah'];
const categories = [
  {
    name: 'appliances',
    next_level: [
      { id: 1, name: 'dish_washer' },
      { id: 2, name: 'oven' },
    ],
  },
  { name: 'plumbing', next_level: [{ name: 'kitchen', next_level: [{ id: 3, name: 'leaking_tap' }] }] },
  { id: 4, name: 'other' },
];

export const fields: Examples = {
  TextInputWithBorder: [
    <Live key={1} start="">
      {(value, set) => <TextInputWithBorder placeholder="email" value={value} onChangeText={set} />}
    </Live>,
    <Live key={2} start="secret">
      {(value, set) => (
        <TextInputWithBorder placeholder="password" secureTextEntry value={value} onChangeText={set} />
      )}
    </Live>,
  ],
  TextInputWithLabel: [
    <Live key={1} start="021000021">
      {(value, set) => (
        <TextInputWithLabel
          label="Routing Number (9 digits)"
          keyboardType="number-pad"
          value={value}
          onChangeText={set}
          error={/^\d{9}$/.test(value) ? undefined : 'A routing number has 9 digits'}
        />
      )}
    </Live>,
    <TextInputWithLabel key={2} label="Account Holder" value="Jane Doe" disabled />,
    <Live key={3} start="">
      {(value, set) => <TextInputWithLabel label="Notes" multiline value={value} onChangeText={set} />}
    </Live>,
  ],
  OutlinedTextInput: [
    <Live key={1} start="">
      {(value, set) => (
        <OutlinedTextInput label="Last Name" value={value} onChangeText={set} help="As in your lease" />
      )}
    </Live>,
    <OutlinedTextInput key={2} label="Email" value="jane@" error="This is no email address" />,
  ],
  AutogrowTextInput: [
    <Live key={1} start="The tap in the kitchen drips.">
      {(value, set) => <AutogrowTextInput label="Comments*" multiline value={value} onChangeText={set} />}
    </Live>,
  ],
  TextInputWithMask: [
    <Live key={1} start="5125550143">
      {(value, set) => (
        <TextInputWithMask
          maskType="custom"
          maskOptions={phone}
          label="Phone"
          placeholder="(___) ___-____"
          value={value}
          onChangeText={set}
        />
      )}
    </Live>,
    <Live key={2} start="">
      {(value, set) => (
        <TextInputWithMask
          maskType="credit-card"
          look="outlined"
          label="Card Number"
          value={value}
          onChangeText={set}
        />
      )}
    </Live>,
    <Live key={3} start="">
      {(value, set) => (
        <TextInputWithMask
          maskType="datetime"
          maskOptions={{ format: 'MM/DD/YYYY' }}
          look="underlined"
          label="Date of Birth"
          placeholder="MM/DD/YYYY"
          value={value}
          onChangeMaskValue={set}
        />
      )}
    </Live>,
  ],
  DropDown: [
    <Live key={1} start="">
      {(value, set) => (
        <DropDown title="Month" defaultText="Select one" options={months} value={value} onSelect={set} />
      )}
    </Live>,
    <Live key={3} start="">
      {(value, set) => (
        <DropDown
          look="outlined"
          title="State"
          value={value}
          options={states}
          onSelect={(state) => set(typeof state === 'string' ? state : state.name)}
        />
      )}
    </Live>,
    <Live key={2} start="">
      {(value, set) => (
        <DropDown
          nested
          title="Category"
          defaultText="Select one"
          options={categories}
          value={value}
          onSelect={({ name }) => set(name)}
        />
      )}
    </Live>,
  ],
};
