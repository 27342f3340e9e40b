import type { ScheduleState } from '@core/api/types';
import { config } from '@core/config';
import { errorText, withError, withErrorMessage } from '@core/utils/messages';
import type { RegistrationType } from './appConstants';

const paragraphs = (...texts: string[]) => texts.join('  \n\n');

/** The app's own texts, in addition to the core's `messages`. Some names exist in both, with different texts. */
export const appMessages = {
  // Account, terms, surveys, links, settings and uploads
  genericErrorMsg: withError('Something went wrong. '),
  /** Shown instead of a failure when the answer got lost and the result isn't known yet. */
  mayHaveBeenDone: 'There was no response, so this may have gone through. Please check before you try again.',
  stillBeingSent: 'This is still being sent. Please wait a moment.',
  notAllLoaded: 'Not everything could be loaded yet. The rest will appear by itself.',
  failedToUpdateUserInfo: withError('Unable to update information. '),
  accountMayBeReady: 'Your account may have been created anyway. Please try again.',
  failedToCloseAccount: () => 'Unable to close account',
  failedToMatchPassword: 'Password does not match',
  failedToAcceptTerms: withError('Unable to accept terms and conditions. '),
  failedToSubmitTermsCondition: withError('Unable to save terms and condition. '),
  failedToFetchSurveys: withError('Unable to fetch survey. '),
  failedToDismissSurvey: withError('Unable to dismiss survey. '),
  failedToSubmitSurvey: withError('Unable to submit survey. '),
  failedToLaunchClevertapDeepLink: withError('Unable to launch Clevertap deep link. '),
  failedToLaunchSendbirdDeepLink: withError('Unable to launch Sendbird deep link. '),
  failedToOpenAppSettings: 'Unable to open the app settings',
  uploadedImageTooLarge:
    'Oops! It looks like you are attempting to upload a file that is too large. Please try again uploading a smaller image.',

  // Hub warnings, thermostats, unit, history and schedules
  cellularWarningTitle: 'Connectivity Warning',
  cellularWarningText: paragraphs(
    'Your Tolva hub is not connected to the internet!',
    'Please plug your hub into your router or the modem as soon as possible.',
    `If you do not have an internet connection available,  please email us with your unit number and property name at ${config.SUPPORT_EMAIL}.`,
  ),
  deviceStateWarningTitle: 'Device Warning',
  deviceStateWarningText: [
    'The following devices are not responding properly:',
    'Try to interact with them locally.',
    'If the problem persists, please contact your property manager!',
  ] as const,
  cannotChangeSetpointsWhenOff: paragraphs(
    'Cannot change setpoints when Thermostat is off.',
    'Please switch to another mode!',
  ),
  cannotChangeSetpointsWhenEco: paragraphs(
    'Cannot change setpoint remotely when Heater is in Eco mode.',
    'It can still be changed locally!',
  ),
  noHome: 'Your account is not linked to a home. Please contact your property manager.',
  failedToGetUnit: withError('Unable to retrieve unit info. '),
  failedToGetHistory: withError('Unable to retrieve device history. '),
  failedToToggleSchedule: (enabled: boolean) => `Unable to ${enabled ? 'enable' : 'disable'} schedule`,
  failedToChangeScheduleSettings: 'Unable to change schedule settings',
  failedToSetScheduleState: (state: ScheduleState) => `Unable to set schedule to ${state}`,
  failedToChangeScheduleType: 'Unable to change schedule type',

  // Community, chat notifications and marketplace
  failedToFetchPosts: withError('Unable to get posts. '),
  failedToRefreshPosts: withError('Unable to refresh posts. '),
  failedToFetchSinglePost: withError('Unable to get post info. '),
  failedToSubmitReply: withError('Unable to submit reply. '),
  failedToLikePost: withError('Unable to like post. '),
  failedToUnlikePost: withError('Unable to unlike post. '),
  failedToFetchEvents: withError('Unable to retrieve events. '),
  failedToRefreshEvents: withError('Unable to refresh events. '),
  failedToFetchSingleEvent: withError('Unable to get event info. '),
  failedToRsvpEvent: withError('Unable to attend. '),
  failedToDeleteEventRsvp: withError('Unable to unattend. '),
  failedToDismissNotification: withError('Unable to dismiss notification. '),
  failedToGetDevices: withErrorMessage('Unable to get devices. Error: '),
  failedToGetAmenities: withErrorMessage('Unable to get discounts. Error: '),
  failedToGetGroupon: withErrorMessage('Unable to get groupon deals. Error: '),

  // Property portal, work orders, packages and registrations
  failedToGetAccessCode: withErrorMessage('Unable to get access code. Error: '),
  failedToOpenPayment: withError('Unable to open payment. '),
  noPaymentAccess:
    "You don't have access to make payment.\n\nPlease contact your property manager if you believe this is an error!",
  failedToFetchWorkOrderOptions: withErrorMessage('Unable to retrieve options. Error: '),
  failedToSubmitWorkOrder: withErrorMessage('Unable to submit work order. Error: '),
  failedToSendPhotos: withErrorMessage(
    'Your work order has been created, but some photos were not sent. Error: ',
  ),
  workOrderNotFilledOut: 'Please fill out the form!',
  failedToFetchWorkOrderHistory: withError('Failed to fetch work order history. '),
  failedToFetchPackages: withError('Unable to get packages. '),
  failedToFetchSinglePackage: withError('Unable to get package info. '),
  failedToFetchPackageHistory: withError('Unable to get package history. '),
  failedToGetRegistrationDetails: (type: RegistrationType) => `Unable to get ${type} registration details`,
  failedToRefreshRegistrationDetails: (type: RegistrationType) =>
    `Unable to refresh ${type} registration details`,
  failedToFetchRegistration: (type: RegistrationType, failure: unknown) =>
    `Unable to get ${type} registration info. ${errorText(failure)}`,
  failedToCreateRegistration: (type: RegistrationType, failure: unknown) =>
    `Unable to create ${type} registration. ${errorText(failure)}`,
  failedToUpdateRegistration: (type: RegistrationType, failure: unknown) =>
    `Unable to update ${type} registration. ${errorText(failure)}`,
  failedToDeleteRegistration: (type: RegistrationType, failure: unknown) =>
    `Unable to delete ${type} details. ${errorText(failure)}`,

  // Move-in checklist and inspection
  failedToGetChecklistInfo: withErrorMessage('Unable to get checklist info. Error: '),
  failedToGetChecklist: withErrorMessage('Unable to get mimo checklist. Error: '),
  failedToSaveChecklist: withErrorMessage('Unable to save mimo checklist. Error: '),
  failedToFetchIntegratedQuestions: withErrorMessage('Unable to get integrated questions. Error: '),
  failedToFetchChecklist: withError('Unable to get checklist. '),
  failedToFetchChecklistInfo: withError('Unable to get checklist info. '),
  failedToFetchChecklistSettingInfo: withError('Unable to get checklist setting info. '),
  failedToFetchChecklistCategory: withError('Unable to get checklist category. '),
  failedToFetchChecklistCategoryAttribute: withError('Unable to get checklist category attribute . '),
  failedToDeleteRoom: () => 'Error. Unable to remove room. Try again later.',
  DeleteRoomSuccessful: () => 'Your room was successfully removed from your checklist.',
  failedToSubmitSignature: withError('Unable to save signature. '),
  noChecklist: 'Your home has no checklist yet. Please contact your property manager.',
  checklistHandedIn:
    'This checklist has already been submitted. To add something, please contact your property manager.',
  failedToSubmitChecklist: withError('Unable to submit checklist. '),
  successfullySubmittedChecklist: (dueDate: string) =>
    `Your Move-in Checklist is saved. Come back ${dueDate ? `before ${dueDate}` : 'soon'} to finish!`,
  failedToSubmitStandAloneWorkOrder: withError('Unable to save work order. '),

  // Amenities and reservations
  failedToGetReservationInfo: withErrorMessage('Unable to get reservation info. Error: '),
  failedToFetchAmenities: withError('Unable to retrieve amenities. '),
  failedToFetchAmenityDetails: withError('Unable to retrieve amenity details. '),
  failedToRequestReservation: withError('Unable to request reservation. '),
  failedToFetchWaiver: withError('Unable to get waiver. '),
  failedToFetchNextReservation: withError('Unable to fetch next reservation. '),
  cancelReservationError: withError('Something went wrong canceling the reservation. '),
  cancelReservationSuccess: (amenityName?: string | null) =>
    `Your reservation for the ${amenityName || 'amenity'} has been cancelled.`,
  failedToUpdateAmenity: withError('Failed to update amenity. '),
  amenityPinned: 'Amenity pinned to top',
  amenityUnpinned: 'Amenity unpinned from top',
  failedToCreateReservation: withError('Unable to create reservation '),
  reservationCreated: 'Your reservation is booked!',
  reservationRequested: (amenityName = 'the amenity') =>
    `Thanks for submitting a request to reserve ${amenityName}.\n\nSomeone from your property management team will be in touch shortly to confirm your reservation!`,
  failedToFetchAmenityUserSettings: withError('Failed to retrieve amenity user settings '),
  failedToUpdateAmenityUserSettings: withError('Failed to update amenity user settings '),

  // Balance, one-time payments and payment methods
  paymentProcessingWarning:
    "Looks like there's a payment processing! Please note that your balance will update once we receive an updated balance from your Property Manager.",
  failedToFetchPaymentInfo: withError('Unable to retrieve payment information. '),
  failedToUpdateFees: withError('Unable to retrieve payment fees. '),
  failedToInitOTP: withError('Unable to retrieve one time payment information. '),
  failedToMakePayment: (message: string) => `Unable to submit the payment. ${message}`,
  sendingTakesLong: 'This can take a minute.',
  wizardRestarted: 'Your balance has changed since you opened this page. Please check the amount.',
  paymentUnderWay: 'Your last payment is still being processed. Please check it before you make another.',
  foundPayment: (amount: string, day: string) =>
    `Your payment${amount && ` of ${amount}`} was submitted${day && ` on ${day}`}. Please check it before you make another.`,
  foundOtherPayment: (amount: string, method: string, moment: string) =>
    `A payment${amount && ` of ${amount}`}${method && ` with ${method}`} was submitted${moment && ` ${moment}`}. Please check it before you make another.`,
  /** `status` is the service's own word. */
  foundFailedPayment: (amount: string, status = '') =>
    `Your payment${amount && ` of ${amount}`} was ${status.toLowerCase()}. You can try again.`,
  findingOutPayment: (amount: string) =>
    `Checking your last payment first. Your new payment of ${amount} has not been submitted yet.`,
  paymentOnItsWay: 'Your last payment is not confirmed yet.',
  paymentNotArrived: 'Your last payment did not go through. You can try again.',
  failedToFetchAccountBalance:
    'We have experienced an error while processing your payment. Please try again or use a different payment method.',
  fraudToolkitErrorReceived: (message: string, method: string) =>
    `Your payment was unsuccessful (${method}). ${message}`,
  activeAutopaysCancelled: (message: string) =>
    `${message} The AutoPay associated with this card has been cancelled and needs to be re-established with a new card.`,
  failedToContinueWithZeroBalance: 'At least one of the amounts cannot be zero',
  failedToFetchAllowedMethods: withError('Unable to retrieve payment methods. '),
  failedToCreatePaymentMethod: withError('Unable to create payment method. '),
  failedToDeletePaymentMethod: withError('Unable to delete payment method. '),
  failedToUpdatePaidBankAccount: withError('Unable to update plaid bank account. '),
  failedToFetchPlaidToken: withError('Unable to get plaid link token. '),
  failedToReauthorize: 'Tolva is currently unable to reauthorize your account. Please try again later.',
  failedToCaptureCheck: withError('Unable to retrieve info on captured check. '),
  failedToCapturedCheckImage: 'Capture Error, Please Retake Photo',
  failedToCreatePayPalOrder:
    'Sorry! We were unable to connect to PayPal. Please try again or select another payment method.',
  failedToFetchPayPalPaymentMethod: withError('Unable to retrieve PayPal details. '),
  failedToGetPaymentHistory: withError('Unable to get payment history. '),
  failedToVoidPayment: withError('Unable to cancel the payment. '),
  failedToFetchStatements: withError('Unable to get statements. '),
  flexPayOtpReminder: 'Are you sure you want to make another payment with Tolva?',
  flexPayOtpReminderBtnTxt: 'Yes, Make Another Payment',

  // Autopay, Flexible Rent and credit reporting
  failedToInitiateAutopaySetup: withError('Unable to retrieve auto payment information. '),
  failedToScheduleAutopay: withError('Unable to schedule auto payment. '),
  foundAutopay: 'Your last auto payment was scheduled after all. Please check it before you create another.',
  autopayUnderWay:
    'Your last auto payment is still being scheduled. Please check it before you create another.',
  foundOtherAutopay:
    'An auto payment was scheduled in the meantime. Please check it before you create another.',
  findingOutAutopay: 'Checking whether your last auto payment was scheduled.',
  autopayNotScheduled: 'Your last auto payment was not scheduled. You can try again.',
  hasVariableAutopay: 'An autopay to pay your Full Balance already exists.',
  failedToFetchNextAutopay: withError('Unable to get auto payment details. '),
  failedToSkipAutopay: withError('Unable to skip the current auto payment. '),
  failedToCancelSkipAutopay: withError('Unable to cancel skip the current auto payment. '),
  failedToCancelAutopay: withError('Unable to cancel the current auto payment. '),
  emptyFirstPaymentDate: 'First payment date cannot be empty',
  pastFirstPaymentDate: 'The first payment has to be after today. Please choose another day.',
  invalidLastPaymentDate: 'Invalid last payment date',
  failedToContinueWithZeroMaxAmount: 'Max Amount is not required. If one is set it must be greater than 0',
  flexPayAutopayReminder: 'Are you sure you want to create an auto payment?',
  flexPayAutopayReminderBtnTxt: 'Yes, Setup Auto Payment',
  flexRentSignupError: 'An error occurred during the Flexible Rent sign up flow. Please try again later.',
  flexRentSignupSuccess: 'You have successfully enrolled in Best Egg Flexible Rent',
  failedToOptIn: withError('Unable to opt in to credit reporting. '),
  failedToOptOut: withError('Unable to opt out from credit reporting. '),
  failedToReactivate: withError('Failed to reactivate credit reporting. '),
  findingOutLookBack: 'Checking whether your last purchase went through.',
  lookBackNotBought: 'Your Lookback purchase did not go through. You can try again.',
} as const;
