using Engine.UI;
using Vyx2.Account;
using Vyx2.UI;
using Zephra.Net;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>The part of a profile with the player's best friends and sweetheart. In a friend's profile, the user can ask to be one.</summary>
public sealed partial class FriendsView : ZephraBehaviour
{
    private readonly List<SocketMessageHandler> presenceHandlers = [];
    private Profile? profile;
    private CancellationToken token;
    private int refreshes;

    [Authored]
    private LabelControls BestFriend { get; set; } = null!;

    [Authored]
    private LabelControls SweetHeart { get; set; } = null!;

    [Authored]
    private Button? AddSpecialFriendButton { get; set; }

    /// <summary>The menu with the buttons for asking a friend, for cancelling that request and for ending the relationship.</summary>
    [Authored]
    private SceneObject AddSpecialFriendContainer { get; set; } = null!;

    /// <summary>An invisible button behind the open menu. A click on it closes the menu.</summary>
    [Authored]
    private Button BesideMenuButton { get; set; } = null!;

    [Authored]
    private BestFriendsPopulator BestFriendsPopulator { get; set; } = null!;

    [Authored]
    private SweetHeartPopulator SweetHeartPopulator { get; set; } = null!;

    private LabelControls[] Labels => [BestFriend, SweetHeart];

    private bool IsOwn => profile?.Id == Current.Profile?.Id;

    private bool IsFriend => !IsOwn && profile?.RelationshipState == RelationshipState.Approved;

    public void SetupUpComponentsInitialState()
    {
        TearDown();
        foreach (var label in Labels)
        {
            label.Hide();
            Offer(label, label.AddButton, Add);
            Offer(label, label.CancelAddButton, Cancel);
            Offer(label, label.AcceptButton, Accept);
            Offer(label, label.RejectButton, Reject);
            Offer(label, label.RemoveButton, Remove);
        }

        AddSpecialFriendButton!.Setup(OnAddSpecialFriendClicked, activeState: false);
        BesideMenuButton.Setup(OnAddSpecialFriendClicked);
        ShowMenu(false);
        BestFriendsPopulator.FriendsView = this;
        SweetHeartPopulator.FriendsView = this;
    }

    public void SetupAsync(Profile viewingProfile, CancellationToken ct)
    {
        (profile, token) = (viewingProfile, ct);
        AddSpecialFriendButton!.SceneObject.SetActive(!IsOwn);

        // Listen before the data is loaded, so that no change is missed in between.
        if (presenceHandlers.Count == 0 && !ct.IsCancellationRequested)
            ListenToChanges();
        UpdateDisplay();
    }

    public void UpdateDisplay() => UpdateOptions(token).Detach("A player's special friends are not shown");

    /// <summary>Loads the relationships and updates the whole section. If several calls overlap, only the latest one counts.</summary>
    public async Task UpdateOptions(CancellationToken ct)
    {
        if (profile is not { } shown || !this.IsAlive())
            return;

        if (IsOwn)
        {
            BestFriendsPopulator.ShowAddIfPossible();
            SweetHeartPopulator.ShowAddIfPossible();
        }

        AddSpecialFriendButton!.IsInteractable = IsFriend;
        if (!IsFriend)
            ShowMenu(false);

        var refresh = ++refreshes;
        try
        {
            await Retry.UntilAnswered(async () => refresh != refreshes || await TryShow(shown, refresh, ct), ct);
        }
        catch (OperationCanceledException)
        {
            // The profile has been closed.
        }
    }

    /// <summary>Removes all event handlers, so that the section can be set up again.</summary>
    public void TearDown()
    {
        profile?.OnProfileUpdated -= UpdateDisplay;
        (profile, refreshes) = (null, refreshes + 1);
        presenceHandlers.ForEach(Presence.Unregister);
        presenceHandlers.Clear();
        AddSpecialFriendButton?.Clicked.Remove(OnAddSpecialFriendClicked);
        BesideMenuButton.Clicked.Remove(OnAddSpecialFriendClicked);
        foreach (var button in Labels.SelectMany(label => label.Buttons))
            button.Clicked.RemoveAll();
    }

    protected override void OnDestroyed() => TearDown();

    private void OnAddSpecialFriendClicked() => ShowMenu(!AddSpecialFriendContainer.ActiveSelf);

    private void ShowMenu(bool isShown)
    {
        AddSpecialFriendContainer.SetActive(isShown);
        BesideMenuButton.SceneObject.SetActive(isShown);
    }

    /// <summary>Gives false if the services do not answer. Empty places would mean that the player has no special friends, so none are shown then.</summary>
    private async Task<bool> TryShow(Profile shown, int refresh, CancellationToken ct)
    {
        try
        {
            var info = await FriendLabelInfo.GetFriendLabelInfo(shown, ct);
            if (refresh != refreshes)
                return true;

            UpdateButtons(info, shown);
            await UpdateIcons(info, shown, ct);
            return true;
        }
        catch (ServiceException)
        {
            return false;
        }
    }

    private void UpdateButtons(FriendLabelInfo info, Profile shown)
    {
        foreach (var label in Labels)
        {
            if (IsFriend)
                label.Show(info, shown);
            else
                label.Hide();
        }

        if (!BestFriend.HasMenuEntry || !SweetHeart.HasMenuEntry)
            ShowMenu(false);
    }

    private Task UpdateIcons(FriendLabelInfo info, Profile shown, CancellationToken ct)
    {
        SweetHeartPopulator.Clear();
        BestFriendsPopulator.Clear();
        return Task.WhenAll(SweetHeartPopulator.UpdateIcons(shown, info, ct), BestFriendsPopulator.UpdateIcons(shown, info, ct));
    }

    private void ListenToChanges()
    {
        profile!.OnProfileUpdated += UpdateDisplay;
        presenceHandlers.AddRange(
            Presence.Register<LabelRequestCreatedPayload>(OnLabelRequestSent),
            Presence.Register<LabelRequestDeletedPayload>(OnLabelRequestSent),
            Presence.Register<LabelRequestAcceptedPayload>(OnLabelRequestSent),
            Presence.Register<LabelRequestRejectedPayload>(OnLabelRequestSent),
            Presence.Register<LabelDeletedPayload>(OnLabelRequestSent));
    }

    private void OnLabelRequestSent(PresencePayloadOptimizer news) => UpdateDisplay();
}
