/*
 * Runs the life of a profile popup, from SetProfile through loading and refreshing to a single
 * cleanup. SetProfile makes this popup the open one and starts SetupComponents, which binds
 * events, loads the attributes and then lets UpdateProfile show either the blocked view or the
 * content. Later profile changes, reports and experience events update that display. Refresh calls
 * TearDown and then SetupComponents again with a new token, so whatever SetupComponents binds must
 * be released in TearDown. Close and Release both go through CleanUpOnce.
 */
using System.Globalization;
using Vyx2.Account;
using Vyx2.Analytics;
using Vyx2.Creations;
using Vyx2.Quests;
using Vyx2.UI;
using Zephra.Account;
using Zephra.Rewards;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>Shows a player's profile above the current screen. It loads the data, and manages the components that show its parts.</summary>
public sealed partial class ProfilePopup : View, IMembershipStatusRenderer, IUnsavedWork
{
    private const string FeatureName = "profile_popup";
    private const int UnknownLevel = -1;

    private static readonly StaticState<ProfilePopup?> Open = new(() => null);

    private readonly ClickHandlers clicks = new();
    /// <summary>
    /// Cancelled by TearDown and replaced by Refresh, so each loading has its own token. The
    /// loading methods take the token as a parameter, because reading Token after an await could
    /// return that of a newer loading.
    /// </summary>
    private CancellationTokenSource profilePopupCancellationTokenSource = new();
    private Profile profile = null!;
    /// <summary>
    /// Null until the attributes have loaded, and again after TearDown. OnReport uses this to tell
    /// whether there is anything to update.
    /// </summary>
    private VYX2ProfileAttributes? profileAttributes;
    private int profileLevel = UnknownLevel;
    /// <summary>
    /// True from the start of SetupComponents, not from its end, so that TearDown also undoes a
    /// setup that is still loading.
    /// </summary>
    private bool isSetUp;
    private bool isClosed;

    public event Action<ProfilePopup>? OnPopupDestroyed;

    public static ProfilePopup? Instance => Open.Value.OrNull();

    private CancellationToken Token => profilePopupCancellationTokenSource.Token;

    private bool IsBlocked => Managers.RelationshipManager.IsBlockedBySelf(profile.Id);

    public void SetProfile(Profile newProfile)
    {
        // The old popup must close before this one is registered. Afterwards Instance would be
        // this popup, and the call would close it instead.
        Instance?.Close();
        Open.Value = this;
        profile = newProfile;
        RefreshControl.Pulled += RefreshUnlessUnsaved;
        SetupComponents(Token).Detach("[ProfilePopup]:: An error occurred when Setting up the Components");
    }

    public bool IsMyProfile() => Current.Profile?.Id == profile.Id;

    public Profile GetProfile() => profile;

    /// <summary>
    /// Null before SetProfile has run, when IsMyProfile and GetRelationshipState would throw.
    /// </summary>
    public string? GetProfileId() => profile?.Id;

    /// <summary>The player's attributes. Only for the components of the profile, which are set up after the attributes have loaded.</summary>
    public VYX2ProfileAttributes GetProfileAttributes() => profileAttributes!;

    public ProfilePopupCommentHandler GetCommentHandler() => CommentHandler;

    public RelationshipState GetRelationshipState() => profile.RelationshipState;

    /// <summary>Returns the player's level; -1 if it is not known.</summary>
    public int GetProfileLevel() => profileLevel < 1 ? UnknownLevel : profileLevel;

    public void RenderVip(Membership membership)
    {
        VipTopBarContainer.OrNull()?.SetActive(membership.IsMember());
        VipBadgeContainer.OrNull()?.SetActive(membership.IsMember());
    }

    public void RefreshGiftbutton() => ProfilePopupGiftingHandler.UpdateGiftButton();

    public void OnProfileCustomizationCarriableSelected(CarriableElementModel? carriable)
    {
        if (IsMyProfile())
            ProfilePopupDisplayer.OnCarriableSelected(carriable);
    }

    public void RefreshProfile() => Refresh().Detach("[ProfilePopup]:: An error occurred when Setting up the Components");

    public override void Close()
    {
        // CleanUpOnce may already have run through Release, or a receiver of OnPopupDestroyed may
        // call Close again. In both cases nothing is left to do here.
        if (isClosed)
            return;

        IntroQuest.TryShowUi(IntroQuestId.intro_quest_2022_explore_6a_Reporting_Config);
        CleanUpOnce();
        base.Close();
    }

    protected override void OnCreated()
    {
        ShowNothingYet();
        this.Listen<StandingEvent>(_ => FollowStanding());
    }

    /// <summary>
    /// Covers a popup that is released without Close. After Close, CleanUpOnce returns at once.
    /// </summary>
    protected override void Release()
    {
        CleanUpOnce();
        base.Release();
    }

    private void ShowNothingYet()
    {
        LevelText.Text = ProfileNameText.Text = "";
        MainContentContainer.SetActive(false);
        UnblockContainer.SetActive(false);
        LoadingIndicator.SetActive(true);
    }

    private async Task SetupComponents(CancellationToken token)
    {
        isSetUp = true;
        FriendsPanel.SetupUpComponentsInitialState();
        SetupButtons();
        UpdateButtons();
        ProfilePopupDisplayer.Setup(this);
        VipTopBarContainer.SetActive(false);
        VipBadgeContainer.SetActive(false);
        ProfilePopupGiftingHandler.Setup(this, token);
        FriendsPanel.SetupAsync(profile, token);
        ShowName(profile.Name);
        profile.ProfileNameChanged += ShowName;
        EventBus.Instance.BindToEvent<LogoutEvent>(OnProfileLoggedOut);
        EventBus.Instance.BindToEvent<ReportProfileFeedbackEvent>(OnReport);
        EventBus.Instance.BindToEvent<ExperienceEvent>(OnExperience);

        try
        {
            await WaitForSimulatedLag(1, token);
            await InitProfile(token);
            if (profileAttributes is null)
            {
                HandleMissingAttributes(null);
                return;
            }

            UpdateProfile();
            CommentHandler.Setup(this, token);
            WaydPanel.Setup(this, token);
            ProfilePopupDisplayer.Init(this, token);
            IntroQuest.TryShowUi(IntroQuestId.intro_quest_2022_explore_4b_EditPicture);
            IntroQuest.TryShowUi(IntroQuestId.intro_quest_2022_myhome_2_OpenMyHome);
        }
        catch (ServiceException e) when (!token.IsCancellationRequested)
        {
            // Reached only while the popup still wants the data. After a close or a refresh the
            // exception leaves the method, and no error popup appears.
            HandleMissingAttributes(e);
        }
    }

    private async Task InitProfile(CancellationToken token)
    {
        if (IsMyProfile())
        {
            profileAttributes = MyProfile.Instance.Attributes;
        }
        else
        {
            var attributes = await new GetVYX2ProfileAttributesRequest(profile.Id).TrySend(token);
            // Even without the simulated lag this throws if the token was cancelled during the
            // request. So an outdated answer neither overwrites the attributes nor subscribes to
            // the profile after TearDown.
            await WaitForSimulatedLag(1, token);
            profileAttributes = attributes;
        }

        profile.OnProfileUpdated += OnProfileChanged;
    }

    private async Task WaitForSimulatedLag(double seconds, CancellationToken token)
    {
        if (SimulateLag)
            await App.Loop.Seconds(seconds, token);
        token.ThrowIfCancellationRequested();
    }

    private void HandleMissingAttributes(Exception? cause)
    {
        Close();
        GenericPopupHelper.ShowPopup("VYX2_SOMETHINGWENTWRONG", "", "OK", closeClickOutside: false, PersistentState.NOT_PERSISTANT);
        Report.Error($"[ProfilePopup]:: Error while initializing the profile with id {profile.Id}." +
            (cause is null ? "" : $"\n {cause.GetType().Name}: {cause.Message} \n {cause.StackTrace}"));
    }

    private void ShowName(string? name) => ProfileNameText.Text = name ?? "";

    private void UpdateProfile() => ShowProfile(Token).Detach("[ProfilePopup]:: Error while Updating Profile");

    private async Task ShowProfile(CancellationToken token)
    {
        ShowBlockedUi(IsBlocked);
        if (IsBlocked)
            return;

        var isMine = IsMyProfile();
        ProfilePopupGiftingHandler.UpdateGiftButton();
        UpdateButtons();
        // ShowProfile can run several times during one setup, so the popup is taken out first and
        // is not registered twice.
        ProfileStatusRenderController.Instance.DeRegisterRenderer(this);
        ProfileStatusRenderController.Instance.RegisterRenderer(this);
        QuillfenFeatureUsageHandler.FeatureUsageStarted(
            FeatureName, isMine ? "own_profile" : "other_profile", null, QuillfenFeatureUsageHandler.FullscreenTypeString, willChangeScene: false,
            isMine ? null : profile, isMine ? null : GetProfileLevel().ToString(CultureInfo.InvariantCulture));

        // The user's own level comes from the local experience data and must be shown before the
        // tasks below, because ShowLevel also sets the profileLevel that MyHomeButton.Load
        // receives. Another player's level is requested by UpdateProfileLevel.
        if (isMine && DataModels.Get<Experience>().ExperienceData is { } own)
            ShowLevel(own.Level);
        await Task.WhenAll(
            isMine ? Task.CompletedTask : UpdateProfileLevel(token),
            MyHomeButton.Load(profile, profileAttributes!, profileLevel, token),
            AchievementPanel.SetupAsync(profile.Id!, token));
    }

    private async Task UpdateProfileLevel(CancellationToken token)
    {
        var answer = await new GetProfileExperienceRequest(profile.Id!).TrySend(token);
        if (answer?.Experience is { } experience)
            ShowLevel(profile.Level = experience.Level);
        else
            Report.Error("A player's level did not come");
    }

    private void ShowLevel(int level) => LevelText.Text = (profileLevel = level).ToString(CultureInfo.InvariantCulture);

    private void ShowBlockedUi(bool isBlocked)
    {
        LoadingIndicator.SetActive(false);
        UnblockContainer.SetActive(isBlocked);
        MainContentContainer.SetActive(!isBlocked);
        if (isBlocked)
            CommentHandler.CloseComments();
    }

    /// <summary>Updates the profile after a change. The user may also have blocked the player elsewhere, such as in the messenger.</summary>
    private void OnProfileChanged()
    {
        // UnblockContainer.ActiveSelf records which view is showing. If the user has just blocked
        // the player, IsBlocked is true and ActiveSelf false, so the whole profile is updated; if
        // both agree, updating the buttons is enough.
        if (IsBlocked != UnblockContainer.ActiveSelf)
            UpdateProfile();
        UpdateButtons();
        ProfilePopupGiftingHandler.UpdateIfAllowedToSendGift();
    }

    private void OnReport(ReportProfileFeedbackEvent feedback)
    {
        // The event can concern a report on another player, so the ids are compared. Without
        // attributes, UpdateProfile would pass null to MyHomeButton.Load.
        if (feedback.Profile?.Id != profile.Id || profileAttributes is null)
            return;

        // After a successful block the blocked view appears at once, without asking IsBlocked.
        // Otherwise UpdateProfile decides from IsBlocked.
        if (feedback.ResponseData.BlockProfileSuccess)
            ShowBlockedUi(true);
        else
            UpdateProfile();
    }

    /// <summary>A yes of the parents opens the answer to a friend request.</summary>
    private void FollowStanding()
    {
        // OnCreated starts listening without waiting for SetProfile. Until then the profile is
        // null, and UpdateButtons would fail on it.
        if (isSetUp)
            UpdateButtons();
    }

    private void OnExperience(ExperienceEvent e)
    {
        if (IsMyProfile() && DataModels.Get<Experience>().ExperienceData is { } own)
            ShowLevel(own.Level);
    }

    private void OnProfileLoggedOut(LogoutEvent logout)
    {
        if (logout.Type == LogoutEventType.LOGOUT)
            Close();
    }

    /// <summary>Loads the profile anew, unless it is closing: then nothing would end what begins here.</summary>
    private async Task Refresh()
    {
        if (isClosed)
            return;

        // TearDown has to come before the new token source, because it cancels the one in the
        // field. In the other order the new loading would be cancelled before it began.
        TearDown();
        profilePopupCancellationTokenSource = new CancellationTokenSource();
        var token = Token;
        ShowNothingYet();
        try
        {
            await WaitForSimulatedLag(1, token);
            await SetupComponents(token);
            await WaitForSimulatedLag(2, token);
        }
        finally
        {
            // A cancelled token means that the popup has closed or that a newer refresh has begun,
            // which then ends the indicator itself.
            if (!token.IsCancellationRequested)
                RefreshControl.EndRefreshing();
        }
    }

    /// <summary>Undoes <see cref="SetupComponents"/>. Otherwise the next call would add a second handler to each button.</summary>
    private void TearDown()
    {
        // Comes before the isSetUp check, so that a refresh that is still waiting to reach
        // SetupComponents is cancelled too.
        profilePopupCancellationTokenSource.Cancel();
        if (!isSetUp)
            return;

        isSetUp = false;
        isChangingFriendship = false;
        profileAttributes = null;
        clicks.Clear();
        MyHomeButton.TearDown();
        FriendsPanel.TearDown();
        profile.OnProfileUpdated -= OnProfileChanged;
        profile.ProfileNameChanged -= ShowName;
        ProfileStatusRenderController.Instance.DeRegisterRenderer(this);
        EventBus.Instance.UnbindFromEvent<ExperienceEvent>(OnExperience);
        EventBus.Instance.UnbindFromEvent<ReportProfileFeedbackEvent>(OnReport);
        EventBus.Instance.UnbindFromEvent<LogoutEvent>(OnProfileLoggedOut);
        foreach (var part in (IDisposable[])[WaydPanel, CommentHandler, ProfilePopupDisplayer, ProfilePopupGiftingHandler, ProfileChatButton, AchievementPanel])
            part.Dispose();
    }

    private void CleanUpOnce()
    {
        if (isClosed)
            return;

        // Set before the receivers are told, so that a receiver that calls Close does not start
        // the cleanup again.
        isClosed = true;
        // Another popup may be the open one, for example if this one never got a profile; its
        // entry must stay.
        if (Open.Value == this)
            Open.Value = null;
        // Must be read before TearDown, which resets isSetUp.
        if (isSetUp)
            QuillfenFeatureUsageHandler.FeatureUsageFinished(FeatureName);
        TearDown();
        Receivers.Tell(OnPopupDestroyed, receiver => receiver(this));
        OnPopupDestroyed = null;
    }
}
