export const testIds = {
  loginScreen: {
    LOGIN_BTN: 'login_loginBtn',
    FORGOT_PASSWORD_BTN: 'login_forgotPasswordBtn',
    NEED_HELP_BTN: 'login_needHelpBtn',
    USERNAME_INPUT: 'login_usernameInput',
    PASSWORD_INPUT: 'login_passwordInput',
  },
  workOrder: {
    CATEGORY: 'workOrder_category',
    OPTIONS: 'workOrder_options',
    CATEGORYLIST: 'workOrder_catlist',
    PHOTO: 'workOrder_photo',
    DESCRIPTION: 'workOrder_description',
    SUBMIT_BTN: 'workOrder_submitBtn',
  },
  mainTab: {
    MY_PROPERTY: 'My Property',
    PROPERTY_ENTITY: 'propertyEntity',
    ROUTE_ITEMS: 'routeItems',
    DISMISS_WARNING_BTN: 'dismissWarning',
  },
  myPropertyTab: {
    MAINTENANCE_BTN: 'myPropertyTab_maintenanceBtn',
  },
} as const;
