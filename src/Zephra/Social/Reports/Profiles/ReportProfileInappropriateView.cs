/*
 * Offers the reasons for reporting a profile as inappropriate, with a way over to the worries.
 */
namespace Zephra.Social;

[LoadableId("6461310d-79b9-4a7f-bcd6-b92fa02f9dcd")]
public sealed class ReportProfileInappropriateView : ReportSubView<ReportProfileViewModel>
{
    protected override void SetUpControls()
    {
        NameInButtons("worried", "dislike");
        Offer("bullying", ReportReason.Bullying);
        Offer("sexual", ReportReason.SexualBehavior);
        Offer("personal-info", ReportReason.SharingPersonalInfo);
        // Passes a category, not a reason: ReportProfileView has a sub-view for it, so this entry
        // does not settle the reason yet.
        Offer("worried", ReportCategory.Worried);
        Offer("account-sharing", ReportReason.SharingAccounts);
        Offer("password", ReportReason.PasswordSharing);
        Offer("dislike", ReportReason.Dislike);
        Offer("other", ReportReason.Other);
    }
}
