/*
 * Links each button to a reason in the shared model. A click sets the reason, after which the
 * report view opens the screen with the actions, or the model submits at once if the severity is
 * above Harmful.
 */
namespace Zephra.Social;

/// <summary>The screen with reasons why content is inappropriate; creations and comments share it.</summary>
[LoadableId("fa4de0f7-3cc1-4ad1-8196-cb5c0d3378ca")]
public abstract class ContentInappropriateView<TViewModel> : ReportSubView<TViewModel>
    where TViewModel : ReportViewModel
{
    protected override void SetUpControls()
    {
        // Only this button's text contains the player's name.
        NameInButtons("dislike");
        Offer("bullying", ReportReason.Bullying);
        Offer("sexual", ReportReason.SexualBehavior);
        Offer("personal-info", ReportReason.SharingPersonalInfo);
        Offer("cheating", ReportReason.Cheats);
        Offer("account-sharing", ReportReason.SharingAccounts);
        Offer("password", ReportReason.PasswordSharing);
        Offer("dislike", ReportReason.Dislike);
        Offer("other", ReportReason.Other);
    }
}
