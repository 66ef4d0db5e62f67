namespace Zephra.Core;

/// <summary>The pages of the help centre that the game links to.</summary>
public enum HelpDeskArticle
{
    Default = 0,
    Privacy = 1,
    Password = 2,
    Request = 3,
    Safety = 4,
    Terms = 5,
    Unsubscribe = 6,
    UpgradeSubscription = 7,
    UpgradeRecurring = 8,
    WhyMyVipIsMissing = 9,
    CompetitionRules = 10,
    ExistingPurchasePending = 11,
    CantClaim = 12,
    ProfileCantBuyProduct = 13,
}
