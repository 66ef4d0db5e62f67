/*
 * Fills in the friend's name and picture, and wires one button that publishes the request for the
 * VIP screen and then closes the card.
 */
using Zephra.Account;
using Zephra.Analytics;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>The card that tells the player that a friend has become a VIP.</summary>
public sealed class ActivityCardVIP() : ActivityUIBase("act_bar_friend_bought_vip")
{
    private const string NameText = "45977b5f-ea7f-4740-8ba6-0014073b8f9e";
    private const string Face = "a96fcaa4-3383-469e-b8e5-fcc65ea6281d";
    private const string BecomeVipButton = "50b70de8-b702-447c-a62a-f25997cc8e5b";

    protected override void SetupComponents()
    {
        base.SetupComponents();
        GetComponentById<TextUI>(NameText)?.SetText(Model?.Profile.Name ?? "");
        if (Model is not null)
            GetComponentById<AvatarSnapshotUI>(Face)?.Show(Model.Profile);

        var becomeVip = CloseWith(BecomeVipButton, () =>
            new ScreenEvent(ScreenEventType.SHOW_VIP_SCREEN, new TrackedScreenPayload(QuillfenFeatureSenderConstants.ACTIVITY_BAR)));
        // The button leads to the same screen for everybody; only its label differs if the player
        // of this session is a member already.
        if (DataModels.Get<UserSession>().Profile is { IsMember: true })
            becomeVip?.SetLocalizeKey("ZEP_VIEW_PACKAGES");
    }
}
