import React from 'react';
import { View } from 'react-native';
import { ScrollViewWithBackButton } from '@core/views/lists/ScrollViewWithBackButton';
import { ScrollViewWithImageViewer } from '@core/views/pictures/ScrollViewWithImageViewer';
import { Info } from '@/components/cards/Info';
import { InfoCard } from '@/components/cards/InfoCard';
import { IntroImage } from '@/components/cards/IntroImage';
import { NumberLabel } from '@/components/cards/NumberLabel';
import { Frame, Note, type Examples } from '../example';

const picture = (color: string, name: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="600" height="600"><rect width="600" height="600" fill="${color}"/><text x="300" y="320" font-size="90" text-anchor="middle" fill="white">${name}</text></svg>`,
  )}`;

const pictures = [picture('#4C6EF5', 'One'), picture('#E8590C', 'Two'), picture('#2B8A3E', 'Three')];
const aboutPayments = 'Rent is due on the first. '.repeat(6);

export const cards: Examples = {
  Info: [
    <Info
      key={1}
      property={{
        propertyName: 'River House',
        addressLine1: '12 Harbour Street',
        city: 'springfield',
        state: 'il',
        zipCode: '62701',
        phoneNumber: '(217) 555-0134',
        officeHours: 'Mon - Fri\n9 am - 5 pm',
      }}
      staff={[
        { name: 'Ana Ruiz', title: 'Manager' },
        { name: 'Tom Lee', title: 'Maintenance' },
      ]}
      paymentSummaryMemo={aboutPayments}
    />,
  ],
  IntroImage: [
    <IntroImage
      key={1}
      image={require('@/assets/images/property_intro.png')}
      text="Jordan, how can we help?"
    />,
  ],
  InfoCard: [
    <InfoCard key={1}>
      <Note>With the wave at the top</Note>
    </InfoCard>,
    <InfoCard key={2} wavePosition="BOTTOM">
      <Note>With the wave at the bottom</Note>
    </InfoCard>,
  ],
  NumberLabel: [<NumberLabel key={1} number={3} />, <NumberLabel key={2} number={128} />],
  ScrollViewWithImageViewer: [
    <Frame key={1} height={640}>
      <ScrollViewWithImageViewer
        images={pictures}
        showActionButton
        actionButtonType="edit"
        editButtonColor="#0C173C"
        showSecondActionButton
        secondActionBtnImgSource="share-outline"
        secondActionBtnLabel="Share"
        actionBtnColor="#59C09B"
        backButtonColor="#0C173C"
      >
        <Note>A parcel for you</Note>
      </ScrollViewWithImageViewer>
    </Frame>,
  ],
  ScrollViewWithBackButton: [
    <Frame key={1} height={200}>
      <ScrollViewWithBackButton backButtonColor="#0C173C">
        <View style={{ paddingTop: 72 }}>
          <Note>Access code 4711</Note>
        </View>
      </ScrollViewWithBackButton>
    </Frame>,
  ],
};
