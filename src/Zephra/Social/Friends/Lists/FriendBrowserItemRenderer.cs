/*
 * Draws one player in the friends browser and keeps the row current while he is shown. RenderModel
 * leaves the former player, takes the new one from Model, subscribes to his updates and registers
 * the row for membership and progression. OnProfileUpdated then fills in names, avatar and
 * buttons, and runs again at each profile update or StandingEvent. Rows are reused, so what is
 * registered for one player must be undone in DeregisterProfileEvents before the next.
 * SetupComponents must have run before rendering, because it finds the components.
 */
using System.Numerics;
using Zephra.Account;
using Zephra.Rewards;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>A player's row in the <see cref="FriendsBrowserUI"/>, with the buttons that fit his relationship to the signed-in player.</summary>
public sealed partial class FriendBrowserItemRenderer : ItemListRendererBase, IOnlineStatusRenderer, IMembershipStatusRenderer, IProgressionRenderer
{
    private const float Height = 148f;

    /// <summary>
    /// Ids by which SetupComponents finds the row's components; they must match the layout.
    /// </summary>
    private const string Ground = "d7439889-0a42-488b-921d-7c9d3076e17a";
    private const string NameText = "2196de24-aade-47a1-b552-2692dc76edf6";
    private const string Online = "a532ce19-6508-4576-9411-e997d3ae041e";
    private const string Offline = "ae301f1d-ce70-4f01-959c-f31305e5ee86";
    private const string Face = "6072c59c-3f55-402a-b06f-b71e32b4d3d8";
    private const string VipGround = "a7ead404-b78e-4025-9265-bdf29da4ef5d";
    private const string VipName = "69124c23-83bd-4923-9c8f-ae499d5bd137";
    private const string VipStar = "45579c67-80d0-4d51-a75f-69f01088f3e9";
    private const string Star = "a744c7ea-d4c7-421e-aa38-1bbef000e23c";
    private const string Level = "3e921649-b68c-45b2-9345-abb1a0388cad";
    private const string Placeholder = "09bfe1a5-737c-4826-be8e-e996d6371e97";
    private const string SendRequestButton = "8f0a29e4-8c56-423b-808c-3d9ceec2a95d";
    private const string AcceptRequestButton = "f284d3bc-cc85-4ba7-8a20-e4909b4f3dae";
    private const string RejectRequestButton = "b03994be-7bed-4600-a597-23cbc1c118fc";
    private const string CancelRequestButton = "0f965f59-5478-441c-96bc-874fda11a5af";
    private const string OpenProfileButton = "e821be7c-53aa-420a-b275-6ed5923858b8";
    private const string FriendButton = "04e9fd83-0353-4173-a273-299e434ad748";
    private const string BestFriendButton = "f4d8e872-1804-4a3d-9431-c48ce632bf0b";
    private const string LoveButton = "9b4c2898-2b60-4f94-99cb-0d214941f6f4";

    private Profile? profile;
    private ImageUI background = null!;
    private TextUI nameText = null!;
    private ImageUI onlineIndicatorOn = null!;
    private ImageUI onlineIndicatorOff = null!;
    private AvatarSnapshotUI? avatarSnapshot;
    private ButtonUI sendRequestButton = null!;
    private ButtonUI acceptRequestButton = null!;
    private TextUI whyYesWaits = null!;
    private ButtonUI rejectRequestButton = null!;
    private ButtonUI cancelRequestButton = null!;
    private ImageUI vipBackground = null!;
    private TextUI vipProfileName = null!;
    private ImageUI vipMembershipBadge = null!;
    private ImageUI progressionLevelImage = null!;
    private TextUI progressionLevelText = null!;
    private ImageUI defaultOverlay = null!;

    private static ProfileStatusRenderController Statuses => ProfileStatusRenderController.Instance;

    /// <summary>
    /// The player's own row counts as approved and online, so it offers no friend request to
    /// himself.
    /// </summary>
    private bool IsSelf => profile?.Id == ServiceHelper.CurrentProfileId;

    public override string GetResourceId() => "friends-browser-item-renderer";

    public override Vector2 CalculateSpace(bool isVertical, RectTransform panel) => new(panel.Width, Height);

    /// <summary>
    /// Deregistering must come first, because it needs the former profile and then sets the field
    /// to null.
    /// </summary>
    public override void RenderModel()
    {
        DeregisterProfileEvents();
        profile = Model as Profile;
        // A model that is not a profile, or none at all, shows the placeholder, and nothing is
        // registered for it.
        defaultOverlay.Visible = profile is null;
        if (profile is null)
        {
            vipMembershipBadge.Visible = false;
            avatarSnapshot!.Clean();
            return;
        }

        profile.OnProfileUpdated += OnProfileUpdated;
        // The cast selects which of the row's three renderer roles is registered. The online
        // status is left to OnProfileUpdated, as it depends on the relationship.
        Statuses.RegisterRenderer((IMembershipStatusRenderer)this);
        Statuses.RegisterRenderer((IProgressionRenderer)this);
        OnProfileUpdated();
    }

    /// <summary>
    /// Lets go of the player before the base class resets; the avatar may be missing at this point.
    /// </summary>
    public override void Reset()
    {
        DeregisterProfileEvents();
        avatarSnapshot.OrNull()?.Clean();
        base.Reset();
    }

    /// <summary>
    /// Gives an empty string, not null, while the row shows nobody.
    /// </summary>
    public string? GetProfileId() => profile?.Id ?? "";

    public string GetNameText() => nameText.OrNull()?.GetText() ?? "";

    public bool IsUserOnline() => onlineIndicatorOn.Visible;

    /// <summary>
    /// The row has two sets of name and background, and just one is visible: the VIP set with its
    /// badge for members, the plain set for others.
    /// </summary>
    public void RenderVip(Membership membership)
    {
        vipMembershipBadge.Visible = vipProfileName.Visible = vipBackground.Visible = membership.IsMember();
        nameText.Visible = background.Visible = !membership.IsMember();
    }

    /// <summary>
    /// Level 0 hides both star and number; level 12 shows the star with "12".
    /// </summary>
    public void RenderProgression(ExperienceData progression)
    {
        progressionLevelImage.Visible = progressionLevelText.Visible = progression.Level > 0;
        progressionLevelText.SetValueOverride(progression.Level.ToString());
    }

    /// <summary>Ignores the parameter and reads the status from the profile, which is updated first.</summary>
    public void RenderOnlineStatus(bool isOnline)
    {
        var isThere = IsSelf || profile?.IsOnline == true;
        onlineIndicatorOn.Visible = isThere;
        onlineIndicatorOff.Visible = !isThere;
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        background = Part<ImageUI>(Ground);
        nameText = Part<TextUI>(NameText);
        onlineIndicatorOn = Part<ImageUI>(Online);
        onlineIndicatorOff = Part<ImageUI>(Offline);
        avatarSnapshot = GetComponentById<AvatarSnapshotUI>(Face);
        vipBackground = Part<ImageUI>(VipGround);
        vipProfileName = Part<TextUI>(VipName);
        vipMembershipBadge = Part<ImageUI>(VipStar);
        progressionLevelImage = Part<ImageUI>(Star);
        progressionLevelText = Part<TextUI>(Level);
        defaultOverlay = Part<ImageUI>(Placeholder);
        sendRequestButton = Wire(SendRequestButton, other => SendRequest(other).Detach("A friend request was not sent"));
        acceptRequestButton = Wire(AcceptRequestButton, other => AcceptRequest(other).Detach("A friend request was not accepted"));
        whyYesWaits = Part<TextUI>("why-yes-waits");
        rejectRequestButton = Wire(RejectRequestButton, other => Decide(RelationshipEventType.REJECT_FRIEND_REQUEST, other));
        cancelRequestButton = Wire(CancelRequestButton, other => Decide(RelationshipEventType.DELETE_OUTBOUND_FRIEND_REQUEST, other));
        Wire(OpenProfileButton, OpenProfile);
        // These buttons would open the profile as well, but they start hidden, and ShowButtons
        // does not show them.
        foreach (var id in (string[])[FriendButton, BestFriendButton, LoveButton])
            Wire(id, OpenProfile).Visible = false;
        // Redraws the row when a StandingEvent arrives; an empty row has nothing to redraw.
        this.Listen<StandingEvent>(_ =>
        {
            if (profile is not null)
                OnProfileUpdated();
        });
    }

    /// <summary>
    /// Needs a profile. It is called by RenderModel, by the profile's own event and by the
    /// StandingEvent listener, so it must be repeatable.
    /// </summary>
    private void OnProfileUpdated()
    {
        nameText.SetValueOverride(profile!.Name);
        // Both name texts are filled, because RenderVip may switch between them at any time.
        vipProfileName.SetValueOverride(profile.Name);
        avatarSnapshot!.Show(profile);

        sendRequestButton.SetLocalizeKey(RelationshipComponent.AskingFor(profile));
        var state = IsSelf ? RelationshipState.Approved : profile.RelationshipState;
        ShowButtons(state);
        // Deregistered first, so that repeated updates do not register the row twice, and so that
        // a former friend's row no longer follows his online status.
        Statuses.DeRegisterRenderer((IOnlineStatusRenderer)this);
        // Only friends, and the player himself, show an online status. For others both indicators
        // and the membership badge are hidden.
        if (state == RelationshipState.Approved)
            Statuses.RegisterRenderer((IOnlineStatusRenderer)this);
        else
            onlineIndicatorOn.Visible = onlineIndicatorOff.Visible = vipMembershipBadge.Visible = false;
    }

    /// <summary>
    /// Shows the buttons for one state: accept or its waiting text, and reject, for a received
    /// request; cancel for a sent one; ask for Undefined or BlockedBySelf. Other states, such as
    /// Approved, show none.
    /// </summary>
    private void ShowButtons(RelationshipState state)
    {
        // Both are hidden first, since OfferYes, which gets the button and the text, runs only for
        // a received request.
        acceptRequestButton.Visible = whyYesWaits.Visible = false;
        if (state == RelationshipState.WaitingForOwnApproval)
            RelationshipComponent.OfferYes(profile!, acceptRequestButton, whyYesWaits);
        rejectRequestButton.Visible = state == RelationshipState.WaitingForOwnApproval;
        cancelRequestButton.Visible = state == RelationshipState.WaitingForOtherApproval;
        sendRequestButton.Visible = state is RelationshipState.Undefined or RelationshipState.BlockedBySelf;
    }

    /// <summary>
    /// Can be called with no player shown. The profile is set to null last, because unsubscribing
    /// needs it and GetProfileId should still name the old player while the renderers are
    /// deregistered.
    /// </summary>
    private void DeregisterProfileEvents()
    {
        Statuses.DeRegisterRenderer((IMembershipStatusRenderer)this);
        Statuses.DeRegisterRenderer((IOnlineStatusRenderer)this);
        Statuses.DeRegisterRenderer((IProgressionRenderer)this);
        profile?.OnProfileUpdated -= OnProfileUpdated;
        profile = null;
    }
}
