using Vyx2.UI;
using Zephra.Account;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>The strip across the top of the main screen: who the player is, how far he has come and what he owns.</summary>
public sealed class MainUiTop : UILoadable, IReinitializableUI
{
    private const string LoadableId = "357d9a87-828e-46e5-9fa4-3dab7e8f73c1";
    private const int MaxlengthOfPlayerName = 20;

    /// <summary>The open strip, or null.</summary>
    public static MainUiTop? Instance => Managers.UIManager.IsInMap(LoadableId) ? Managers.UIManager.GetFirstInstanceOf<MainUiTop>(LoadableId) : null;

    public void Reinitialize()
    {
        if (DataModels.Get<UserSession>().Profile is not { } profile)
            return;

        var name = profile.Name ?? "";
        GetComponentById<TextUI>("1dd0a110-b4d2-4ecd-b5ef-e05af95944de")?.SetText(name[..Math.Min(name.Length, MaxlengthOfPlayerName)]);
        GetComponentById<AvatarSnapshotUI>("top-avatar")?.Show(profile);
        GetComponentById<TextUI>("eaf5520e-fe77-424f-a32b-08942b1f35f5")?.SetText(Math.Max(1, profile.Level).ToString());
    }

    /// <summary>Shows whether somebody waits for an answer of the player.</summary>
    public void CheckFriendsRequestNotifications(CancellationToken token)
    {
        if (GetComponentById<ContainerUI>("57be050c-0a47-430c-8358-cf82088bee9b") is { } badge)
        {
            badge.Visible = Managers.ProfileManager.GetKnownProfilesDictionary().Values
                .Any(profile => profile.RelationshipState == RelationshipState.WaitingForOwnApproval);
        }
    }

    /// <summary>Shows whether somebody has written whom the player has not read yet.</summary>
    public void CheckUnreadConversationNotifications(CancellationToken token)
    {
        if (GetComponentById<ContainerUI>("7f32f921-cfcc-46a0-9959-56ad530e60a0") is { } badge)
            badge.Visible = Messenger.HasUnread;
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "main_ui_top";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        if (GetComponentById<ContainerUI>("74359a82-736e-49b5-bc62-41531f901c25") is { } container)
            UIUtility.LoadLoadableTypeIntoContainer<CoinsAndDiamondsResourceBar>(container, DontDestroy);
        Reinitialize();
        CheckFriendsRequestNotifications(CancellationToken.None);
    }
}
