/*
 * Words the path from an invitation to share a requirement to the outcome of the search for
 * agents, in English and Arabic. The invitation sits under app; the waiting, submitted, matched
 * and unmatched states sit under lite.postRequirement, mostly as a heading with a supporting line.
 * No entry has a place for a value, so a delivered text can replace one without having to keep a
 * marker.
 */
import { texts } from '../same';

/**
 * waitSubTxt quotes the title "My requirements", which is MyRequirement.header in requirements.ts;
 * rename both together, in both languages, or the user is sent to a title that isn't there.
 * matchedAgent describes the search still going on, as its Arabic wording shows, while otherAgents
 * heads the agents found. closedDate ends in "on" because a date completes it.
 */
export const matching = texts({
  en: {
    app: {
      connectWithBrokers: 'Let agents find it for you',
      tellUsReq: 'Tell us what you are looking for, where, and your budget.',
      directCalls: 'Agents who know your districts call you with homes that fit.',
      shareYourReq: 'Share your requirement',
    },
    calculator: {
      close: 'Close',
    },
    MyRequirementDetails: {
      closedDate: 'Closed on',
    },
    lite: {
      postRequirement: {
        waitHeadTxt: 'We are finding agents for you',
        waitSubTxt: 'Agents in your districts will get in touch. You can follow them in My requirements.',
        requirement_Submit: 'Requirement submitted',
        requirement_Submit_Subtxt: 'We have shared it with agents in your districts.',
        matchedAgent: 'Matching agents',
        matchedAgent_Subtxt: 'We will notify you of every new match.',
        otherAgents: 'Matched agents',
        matchNotFound: 'No agent matches yet',
        matchNotFound_Subtxt: 'We keep looking. Meanwhile, browse the homes that fit.',
        sorryForInconvenience: 'Sorry for the wait',
        noSufficientBrokers: 'Too few agents cover this requirement for now.',
        exploreProperties: 'Explore homes',
      },
    },
  },
  ar: {
    app: {
      connectWithBrokers: 'وسطاء يبحثون لك عن العقار المناسب',
      tellUsReq: 'نوع العقار وموقعه والميزانية تكفي للبدء.',
      directCalls: 'يتصل بك وسطاء الأحياء التي اخترتها ويعرضون عليك ما يناسبك.',
      shareYourReq: 'إضافة طلب عقاري',
    },
    calculator: {
      close: 'إغلاق',
    },
    MyRequirementDetails: {
      closedDate: 'أُغلق في',
    },
    lite: {
      postRequirement: {
        waitHeadTxt: 'نبحث لك عن وسطاء',
        waitSubTxt: 'سيتواصل معك وسطاء في الأحياء المطلوبة، ويمكن متابعتهم من «طلباتي العقارية».',
        requirement_Submit: 'تم إرسال الطلب',
        requirement_Submit_Subtxt: 'أرسلناه إلى وسطاء في الأحياء المطلوبة.',
        matchedAgent: 'البحث عن وسطاء',
        matchedAgent_Subtxt: 'سنُشعرك بكل وسيط جديد.',
        otherAgents: 'الوسطاء المناسبون',
        matchNotFound: 'لا يوجد وسيط مناسب بعد',
        matchNotFound_Subtxt: 'نواصل البحث، ويمكنك الآن تصفّح العقارات المناسبة.',
        sorryForInconvenience: 'نعتذر عن التأخير',
        noSufficientBrokers: 'لا يتوفر حاليًا عدد كافٍ من الوسطاء لهذا الطلب.',
        exploreProperties: 'تصفّح العقارات',
      },
    },
  },
});
