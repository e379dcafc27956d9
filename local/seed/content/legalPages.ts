import { richText, type Entry } from './entry';

const termsAndConditions = `**Last updated November 16, 2026**

Welcome to Vesk, the loyalty program for aesthetic treatments (the “Program”). By joining you agree to these Terms and Conditions. Please read them with care, and keep a copy for your records.

## 1. Who may join

You may join if you are at least 18 years old and live in the United States. Membership is free, personal, and can’t be transferred. Each person may hold one account. Employees of health care providers may join, but may not earn points on treatments that they pay for on behalf of others.

## 2. How you earn points

You earn points when you receive a qualifying treatment or buy a qualifying product from a participating provider, and the provider records it under your phone number.

- Points are added within 48 hours after the provider has recorded the treatment.
- The number of points depends on the product and on your tier. The app shows the current values.
- A treatment earns points at most once within 90 days for each product.

Treatments that a government program or other insurance pays for in whole or in part earn no points.

## 3. How you use points

You may exchange points for savings on future treatments at participating providers. Points have no cash value, can’t be sold, and can’t be combined with those of other members. Your provider deducts the savings from your bill; no savings apply after you have paid.

## 4. When points expire

Points expire if your account shows no activity for 12 months in a row. Earning or using points counts as activity, opening the app does not.

## 5. Offers and gift cards

Offers may have terms of their own, which stand beside each offer. Unless they say otherwise, an offer may be used once, until the date shown, and can’t be combined with another offer for the same treatment. Gift cards do not expire.

## 6. Medical advice

The Program does not give medical advice. Whether a treatment is right for you is a decision for you and your licensed provider. Please read the safety information of every product before a treatment.

## 7. Your information

We handle your personal information as described in our Privacy Notice. You can change how we contact you at any time in the app’s settings.

## 8. Ending your membership

You may leave the Program at any time by calling member support. Your points and offers end with your membership. We may close an account that is used against these terms, for example with false information or for someone else’s treatments.

## 9. Changes

We may change or end the Program, and will tell you at least 30 days before a change that takes value from your points. If you go on using the app after a change, you accept it.

## 10. Questions

Call member support from Monday to Friday, 8 AM to 6 PM CT. The number stands on the app’s Help page.`;

const privacyConsentTerms = `**Effective November 16, 2026**

This notice explains which personal information we collect when you use Vesk, what we use it for, and which choices you have.

## What we collect

- **What you give us:** your name, phone number, e-mail address, date of birth, and zip code.
- **What your providers tell us:** the treatments for which you earn points, with their dates and places.
- **What the app notices:** the pages you open, the kind of phone you have, and your location if you allow it.

## Sensitive personal information

Your treatments, and the interest you show in them, may say something about your health. We use this information only to run the program: to credit your points, to show offers that suit you, and to answer your questions. We do not sell it.

## Whom we share it with

We share your information with the providers you visit, and with companies that work for us under contract, such as those that send our messages. They may use it for that work alone.

## Your choices

You may ask for a copy of your information, have it corrected or deleted, and limit how we use what is sensitive. Open **Settings** and **Your Privacy Choices** in the app, or call member support.

By choosing “Accept” you consent to the collection and use of your sensitive personal information as described here. You may withdraw your consent at any time.`;

const hipaaAuthorization = `**Authorization to use and disclose health information**

Federal law protects the health information that your providers keep about you. They may share it with Vesk only if you allow it. Without your permission we can’t credit points for your treatments.

## What may be shared

Your name and contact details, and the dates, products, and cost of the treatments that you receive from participating providers.

## Who may share it, and with whom

Every participating provider that treats you may share this information with the maker of the program and with the companies that run it on the maker’s behalf.

## What it is used for

- to credit your points and apply your savings
- to send you information and offers about products and treatments
- to learn how members use the program, and to improve it

## Your rights

- You may refuse this authorization. Your treatment does not depend on it, but you can’t take part in the program without it.
- You may withdraw it at any time in writing. What was shared before then can’t be called back.
- Once shared, your information may no longer be protected by federal privacy law.

This authorization ends when you leave the program, or ten years after you have signed it, whichever comes first. You have a right to a copy of it.`;

const pointsAndEarning = `Points are credited for qualifying treatments at participating providers, within 48 hours after the provider has recorded them.

- Each product earns points at most once within 90 days.
- Members can earn up to 2,400 points in a calendar year.
- Points expire after 12 months without activity.

Treatments that insurance pays for, in whole or in part, earn no points. See the full [Terms and Conditions](https://www.vesk.example/terms-and-conditions).`;

export const legalPage = (codeId: string, title: string, copy: string): Entry => ({
  id: `legal-${codeId}`,
  contentType: 'legalPage',
  fields: { internalName: `Legal: ${title}`, codeId, title, headline: title, copy: richText(copy) },
});

export const entries = (): Entry[] => [
  legalPage('consumerTermsAndConditions', 'Terms and Conditions', termsAndConditions),
  legalPage('consumerPrivacyConsentTerms', 'Privacy Notice and Consent Terms', privacyConsentTerms),
  legalPage('consumerHIPAA', 'HIPAA Authorization', hipaaAuthorization),
  legalPage('consumerPointsAndEarning', 'Points and Earning', pointsAndEarning),
  {
    id: 'copy-serevoPrescribingInfo',
    contentType: 'blockTopBottomCopy',
    fields: {
      internalName: 'Serevo: uses and prescribing information',
      codeId: 'serevoPrescribingInfo',
      topCopy: richText(
        'SEREVO® Cosmetic (serevatoxin) is a prescription medicine that temporarily improves the look of frown lines, crow’s feet lines, and forehead lines in adults.',
      ),
      bottomCopy: richText(
        'Please see [Use(s) and Important Safety Info](serevoSafetyLink) and full [Prescribing Information](serevoPrescribingLink), including Boxed Warning.',
      ),
    },
  },
];
