import type { Page } from '@playwright/test';
import type { ChecklistAttribute } from '../app/core/src/api/types';
import { expect, expectAccessible, signIn, test } from './test';

const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).click();

const repair = {
  status: 2,
  comments: 'It sticks.',
  images: [{ id: 91, imageUrl: '/pages/pictures/card/Door' }],
};
const good = { status: 1 };

/** A home whose rooms have all been inspected, with one item each. */
const inspected = (rooms: Record<string, Partial<ChecklistAttribute>>) => ({
  checklists: { 101: { id: 7101, checklistStatus: 'In Progress' } },
  inspected_rooms: {
    101: Object.entries(rooms).map(([roomName, item], index) => ({
      roomName,
      residentCheckListId: 7101,
      categoryId: index + 1,
      id: null,
      residentRoomCheckListInfo: [
        { id: 81 + index, attributeId: 401, attributeName: 'Door', residentRoomId: 71 + index, ...item },
      ],
    })),
  },
});

async function openInstructions(page: Page) {
  await page.goto('/property/move-in-checklist-instructions');
  await signIn(page, 'resident@example.test');
}

async function agreeToTerms(page: Page) {
  await press(page, 'Return to Checklist');
  const box = page.getByRole('checkbox', { name: /^I have read and agree to the above text and these/ });
  if ((await box.getAttribute('aria-checked')) === 'false') await box.click();
  await press(page, 'Continue');
}

async function openSignature(page: Page) {
  await press(page, "I'm Finished");
  await press(page, 'E-Sign and Submit');
  await page.getByRole('checkbox', { name: 'I have read and understand' }).click();
}

const paper = (page: Page) => page.frameLocator('iframe[title="Your signature"]').getByRole('img');
const submit = (page: Page) => page.getByRole('button', { name: 'Submit', exact: true });

async function findPaper(page: Page) {
  const box = await paper(page).boundingBox();
  if (!box) throw new Error('There is nothing to sign on');
  return box;
}

async function drawByMouse(page: Page) {
  const { x, y, width, height } = await findPaper(page);
  await page.mouse.move(x + 20, y + height / 2);
  await page.mouse.down();
  await page.mouse.move(x + width / 2, y + 10, { steps: 5 });
  await page.mouse.move(x + width - 20, y + height / 2, { steps: 5 });
  await page.mouse.up();
}

test('the terms come first, and a signature that could not be sent stays until it is', async ({
  page,
  services,
}) => {
  await services.change(inspected({ Entry: repair, Kitchen: good }));
  await openInstructions(page);

  const terms = '/checklist/ResidentCheckList/7101/TermsAndConditions';
  await services.rule({ path: terms, status: 500 });
  await agreeToTerms(page);
  await expect(page.getByText(/^Unable to save terms and condition\. Error: /)).toBeVisible();
  await services.rule({ path: terms, drop: true }); // accepted, and only the answer is lost
  await agreeToTerms(page);

  await press(page, "I'm Finished");
  await expect(page.getByText('Need Attention: 1 Items')).toBeVisible();
  await expect(page.getByText('Need Attention: 0 Items')).toBeVisible();
  await press(page, 'Edit Entry');
  await expect(page.getByText('It sticks.')).toBeVisible(); // in the room that was opened
  await openSignature(page);

  await expect(submit(page)).toBeDisabled();
  await drawByMouse(page);
  await press(page, 'Clear');
  await expect(submit(page)).toBeDisabled();
  await drawByMouse(page);
  await services.rule({ path: '/checklist/ResidentSignature', status: 500 });
  await submit(page).click();
  await expect(page.getByText(/^Unable to save signature\. Error: /)).toBeVisible();
  await submit(page).click();

  // The questions of the property's own system
  await expect(page.getByText('You indicated 1 rooms that require attention.')).toBeVisible();
  await page.getByRole('combobox', { name: 'Which room?' }).click();
  await press(page, 'Kitchen');
  const questions = '/checklist/ResidentIntegratedWOQuestions';
  await services.rule({ path: questions, delay: 0 });
  await services.rule({ path: questions, delay: 0 });
  await services.rule({ path: questions, status: 500 });
  await press(page, 'Finish');
  await expect(page.getByText(/^Unable to save work order\. Error: /)).toBeVisible();
  await expect(page.getByRole('combobox', { name: 'Which room?' })).toHaveText(/Kitchen/);
  await press(page, 'Finish');
  await expect(page.getByText(/^Your checklist has been submitted\./)).toBeVisible();
  await expect(page.getByText('Move-in Checklist Complete')).toBeVisible();

  const { checklists, signatures, follow_ups, work_order_options } = await services.state();
  expect(checklists[101]).toMatchObject({ tcSignOff: 'Yes', checklistStatus: 'Completed' });
  expect(signatures[101]).toBeDefined();
  const room = { optionName: 'room', selectedAttributeName: 'Kitchen', selectedAttributeId: 41 };
  expect(follow_ups[101]).toEqual(
    work_order_options.options.map(({ option_name }: { option_name: string }) =>
      expect.objectContaining(
        option_name === 'room' ? room : { optionName: option_name, selectedAttributeName: '' },
      ),
    ),
  );
});

test.describe('with a finger', () => {
  test.use({ hasTouch: true });

  async function drawByFinger(page: Page) {
    const { x, y, width, height } = await findPaper(page);
    const touch = await page.context().newCDPSession(page);
    const move = (type: 'touchStart' | 'touchMove', part: number) =>
      touch.send('Input.dispatchTouchEvent', {
        type,
        touchPoints: [{ x: x + 20 + part * (width - 40), y: y + 10 + part * (height - 20) }],
      });
    await move('touchStart', 0);
    for (const part of [0.2, 0.4, 0.6, 0.8, 1]) await move('touchMove', part);
    await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  }

  test('a property without a system of its own asks who may come in, and when', async ({
    page,
    services,
  }) => {
    await services.change({
      ...inspected({ Entry: repair }),
      default_settings: { standalone_work_orders: true },
    });
    await openInstructions(page);
    await agreeToTerms(page);
    await openSignature(page);
    await drawByFinger(page);
    await submit(page).click();

    await page.getByRole('switch', { name: 'Permissions to Enter' }).click();
    await page.getByRole('textbox', { name: 'Add access instructions' }).fill('Ring twice.');
    await page.getByRole('switch', { name: 'Pets' }).click();
    await page.getByRole('textbox', { name: 'Add pet details' }).fill('A shy cat.');
    await page.getByRole('switch', { name: 'Pets' }).click();
    await services.rule({ method: 'PUT', path: '/checklist/ResidentCheckList', status: 500 });
    await press(page, 'Finish');
    await expect(page.getByText(/^Unable to save work order\. Error: /)).toBeVisible();
    await press(page, 'Finish');
    await expect(page.getByText('Move-in Checklist Complete')).toBeVisible();
    const answer = {
      appointmentRequired: 'No',
      permissionsToEnter: 'Yes',
      accessInstructions: 'Ring twice.',
      hasPets: 'No',
      petNotes: '',
    };
    expect((await services.state()).follow_ups[101]).toEqual([answer]);
  });

  test('a home in order is handed in with the signature alone', async ({ page, services }) => {
    await services.change(inspected({ Entry: good }));
    await openInstructions(page);
    await agreeToTerms(page);
    await openSignature(page);
    await drawByFinger(page);
    await submit(page).click();
    await expect(page.getByText(/^Your checklist has been submitted\./)).toBeVisible();
    await expect(page.getByText('Move-in Checklist Complete')).toBeVisible();

    await page.goBack(); // the browser would return to the rooms
    await expect(page.getByText('Your Checklist has been submitted')).toBeVisible();
    await page.goForward();

    async function comeBackWith(checklist: object) {
      await services.change({ checklists: { 101: checklist } });
      await page.getByRole('tab', { name: 'Community' }).click();
      await page.getByRole('tab', { name: 'My Property' }).click();
    }
    await comeBackWith({ checklistSubmittedDate: '2020-01-01T10:00:00Z' });
    await expect(page.getByText('Move-in Checklist Complete')).toBeHidden();
    await comeBackWith({ checklistStatus: 'In Progress' }); // the office has reopened it
    await press(page, /^Finish Move-in Checklist/);
    await press(page, 'Return to Checklist');
    await press(page, /^Entry \d/);
    await services.change({ checklists: { 101: { checklistStatus: 'Completed' } } }); // on another device
    await press(page, 'Save & Exit');
    await expect(page.getByText(/^This checklist has already been submitted\./)).toBeVisible();
    await expect(page.getByRole('radiogroup', { name: 'Door' })).toBeVisible(); // the entries aren't lost
  });
});

test('everybody can read and use the screens around the inspection', async ({ page, services }) => {
  await services.change(inspected({ Entry: repair }));
  await openInstructions(page);
  await expect(page.getByText('Checklist: In Progress')).toBeVisible();
  await expectAccessible(page);
  await press(page, 'Return to Checklist');
  await expectAccessible(page);
  await page.getByRole('checkbox').click();
  await press(page, 'Continue');
  await press(page, "I'm Finished");
  await expect(page.getByText('Need Attention: 1 Items')).toBeVisible();
  await expectAccessible(page);
  await press(page, 'E-Sign and Submit');
  await page.getByRole('checkbox').click();
  await drawByMouse(page);
  await expectAccessible(page);
  await submit(page).click();
  await expect(page.getByRole('combobox', { name: 'Which room?' })).toBeVisible();
  await expectAccessible(page);
});
