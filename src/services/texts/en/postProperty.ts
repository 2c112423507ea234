export const postProperty = {
  postProperty: {
    banner: {
      // The place and the number of plans follow.
      titleMasterplans: 'Master plans in',
      titleText1: 'Find out',
      titleText2: 'what a home is worth',
      titleText3: 'before you decide',
      InterText1: 'The usual price range',
      InterText2: 'Prices of similar homes',
      InterText3: 'Prices in the district',
      powerby: 'Powered by',
    },
    common: {
      postProperty: 'Add a listing',
      shareYourRent: 'Sell or rent out your property',
      shareYourReq: 'Tell us what you need',
      cameraPermission: 'Allow the camera in your phone’s settings',
    },
    form: {
      next: 'Next',
      edit: 'Edit',
      meters: 'm',
      locationError: 'Choose the location on the map',
      propVarification: 'Property verification',
      propVerificationTooltip: 'This property is not verified yet.',
    },
    item: {
      // The listing's reference number follows.
      id: 'Listing number',
      myProperties: 'My listings',
      noImage: 'No photo',
      editTimout: 'The time for editing this listing has passed',
      propertyRefreshed: 'Listing refreshed',
      // Around the seconds that are left.
      redirectedAutomatically: 'You will be taken there in',
      '5seconds': { one: 'second', other: 'seconds' },
      popularAgents: 'Featured agents',
      featureAgent: 'Featured',
      propertiesPosted: { one: '{{count}} listing', other: '{{count}} listings' },
      featureAgentWhatsappMessage: 'Hello, I found you on Selvar and would like to ask about your listings.',
    },
    paymentScreen: {
      paymentSuccessful: 'Payment successful',
      successfullyReceivedAmount: 'We have received your payment.',
      transactionID: 'Transaction number',
      payment_Amount: 'Amount paid',
      sar: 'SAR',
      done: 'Done',
    },
    requestCallBackSuccessScreen: {
      snackbarMsg: 'Call back requested',
      showContactsSmall: 'Show number',
    },
    success: {
      verifyMessage2: 'Verify',
    },
    userVerification: {
      absherVerification: 'National single sign-on',
      waitingForIAMVerification: 'Waiting for your verification…',
      individualHeaderTitile: 'Individual verification',
    },
    vallidation: {
      propertyNotFound: 'This listing is no longer available',
      imageSelectionCancle: 'No photo chosen',
      maxImage: 'No more photos can be added',
      imgExtensionMsg: 'This type of photo is not supported',
      imgSizeLimitMsg: 'Photos can have up to {{size}} MB together',
    },
  },
};
