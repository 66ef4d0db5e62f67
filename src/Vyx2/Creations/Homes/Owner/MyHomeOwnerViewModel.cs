/*
 * Keeps what the panel of a home displays and carries out its commands. WithContext stores the
 * home, fills the properties, then listens for editor and feature events and starts a repeated
 * refresh. The stored home is the source for hearts: the commands and the refresh change it, and
 * UpdateLoveState copies the result into the bound properties. Visibility follows the editor
 * first, then the screens that cover the home. Dispose cancels the lifetime token, which ends the
 * refresh.
 */
using Vyx2.Core;
using Vyx2.Quests;
using Vyx2.Rooms;
using Zephra.Creations;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>The data about a home that its panel shows: owner, name, hearts and comments.</summary>
public sealed class MyHomeOwnerViewModel : ViewModel
{
    private const string ReactionSource = "profilegeneratedcontent";

    private readonly CancellationTokenSource lifetime = new();
    private readonly ReactToUgcCommand reactCommand = new();
    private IEventBus? eventBus;
    private UgcInfo? ugcInfo;
    /// <summary>
    /// While this is true, feature events leave Visible alone, so a closing screen cannot bring the
    /// panel up over the editor.
    /// </summary>
    private bool isEditing;

    public MyHomeOwnerViewModel()
    {
        OpenCreatorCommand = new RelayCommand(OpenCreator);
        EditHomeCommand = new RelayCommand(EditHome);
        LoveCommand = new RelayCommand(OnLove);
        UnLoveCommand = new RelayCommand(() => OnUnLove(lifetime.Token).Detach("A home could not be unloved"));
    }

    public ICommand OpenCreatorCommand { get; }

    public ICommand EditHomeCommand { get; }

    public ICommand LoveCommand { get; }

    public ICommand UnLoveCommand { get; }

    public string HomeName { get; private set => SetField(ref field, value); } = "";

    /// <summary>How long ago the home was last changed, as a text.</summary>
    public string Modified { get; private set => SetField(ref field, value); } = "";

    public string SongName { get; private set => SetField(ref field, value); } = "";

    public int LikeCount { get; private set => SetField(ref field, value); }

    public int CommentCount { get; private set => SetField(ref field, value); }

    public Profile? CreatorProfile { get; private set => SetField(ref field, value); }

    /// <summary>Whether the player has given this home a heart.</summary>
    public bool Loved { get; private set => SetField(ref field, value); }

    public bool Visible { get; private set => SetField(ref field, value); }

    /// <summary>Whether any screen covers the home. When one closes, another may still be open.</summary>
    private static bool IsHomeCovered => FeatureManager.Instance.GetAll<IChatroomOverlayFeature>() is not [];

    /// <summary>
    /// Call it once for each model, before the view gets it: another call would add the listeners
    /// and the repeated refresh a second time.
    /// </summary>
    public MyHomeOwnerViewModel WithContext(UgcInfo home, string musicTrackName)
    {
        // Stored first, because UpdateLoveState and SetCommentEntity read it.
        ugcInfo = home;
        CreatorProfile = home.OwnerProfile;
        CreatorProfile?.OnProfileUpdated += OnCreatorUpdated;
        SongName = musicTrackName;
        Visible = CurrentMyHomeEditor.EditorUi is null && !IsHomeCovered;
        Modified = new TimeFormatter().HowLongAgo(FormattingUtility.ToDate(home.LastEditedDate).ToLocalTime());
        (HomeName, CommentCount) = (MyHomeManager.NameOf(home.Title), home.CommentCount);
        IntroQuest.TryShowUi(IntroQuestId.intro_quest_2022_myhome_3a_ClickEditButton);
        UpdateLoveState();
        eventBus = ServiceLocator.GetInstance<IEventBus>();
        Listen<MyHomeEditorEvent>(eventBus, OnMyHomeEditorEvent);
        Listen<FeatureEvent>(eventBus, OnFeatureEvent);
        RepeatedWork.Every(RepeatedWork.SecondsUntilSeen, () => FollowChanges(home, lifetime.Token), "The numbers of a home do not follow", lifetime.Token);
        return this;
    }

    /// <summary>Connects the comments with this home. They fetch their number themselves.</summary>
    public void SetCommentEntity(MyHomeComments comments) => comments.SetEntity(ugcInfo!, CreatorProfile, initialCommentsCount: -1);

    public override void Dispose()
    {
        CreatorProfile?.OnProfileUpdated -= OnCreatorUpdated;
        // Disposing the source does not cancel its tokens, so it is cancelled first.
        lifetime.Cancel();
        lifetime.Dispose();
        base.Dispose();
    }

    private static void EditHome()
    {
        // Only announces the click. The panel hides when the editor reports that it has opened.
        EventBus.Instance.Publish(new MyHomeEditorEvent(MyHomeEditorEvent.EventType.EditButtonClicked));
        IntroQuest.TryComplete(CancellationToken.None, IntroQuestId.intro_quest_2022_myhome_3a_ClickEditButton).Detach("The intro quest did not hear of the editing");
    }

    private void OpenCreator()
    {
        if (CreatorProfile is not null)
            EventBus.Instance.Publish(new ProfileEvent(ProfileEventType.OPEN_PROFILE_WITH_PROFILE, CreatorProfile));
    }

    /// <summary>
    /// The profile changes inside while the reference stays the same, so the notification is raised
    /// by hand.
    /// </summary>
    private void OnCreatorUpdated() => OnPropertyChanged(nameof(CreatorProfile));

    private void UpdateLoveState()
    {
        // A home without such a reaction gives false and 0; one with Count 5 and Reacted true
        // gives true and 5.
        var love = ugcInfo!.Reactions.Find(reaction => reaction.GetReactionType() == LoveItEvent.ReactionType);
        (Loved, LikeCount) = (love?.Reacted == true, love?.Count ?? 0);
    }

    private async Task FollowChanges(UgcInfo home, CancellationToken token)
    {
        // A hidden panel asks for nothing; the next round after it is visible again catches up.
        if (!Visible)
            return;

        await UgcManager.Refresh(home, token);
        // The refresh works on the same home object, so the new numbers are read from it. The
        // name, the song and the time of the last change are not renewed here.
        CommentCount = home.CommentCount;
        UpdateLoveState();
    }

    private void OnMyHomeEditorEvent(MyHomeEditorEvent e)
    {
        // Opened sets isEditing and hides the panel, Closed does the reverse, and other types
        // change neither.
        if (e.Type is MyHomeEditorEvent.EventType.Opened or MyHomeEditorEvent.EventType.Closed)
            Visible = !(isEditing = e.Type == MyHomeEditorEvent.EventType.Opened);
    }

    private void OnFeatureEvent(FeatureEvent e)
    {
        // Outside the editor, any event but Closed hides the panel. Closed shows it only if no
        // covering screen is left: with two open, closing one keeps it hidden.
        if (!isEditing)
            Visible = e.Type == FeatureEventType.Closed && !IsHomeCovered;
    }

    private void OnLove()
    {
        var home = ugcInfo!;
        // The heart is added to the home before any answer, so that the player sees it at once.
        // The callback given to ReactionReceipt takes it off again, and is registered before the
        // reaction is sent.
        home.AddReaction(LoveItEvent.ReactionType);
        ReactionReceipt.Await(LoveItEvent.ReactionType, home.Id, () =>
        {
            home.DeductReaction(LoveItEvent.ReactionType);
            UpdateLoveState();
        });
        EventBus.Instance.Publish(new LoveItEvent(UGCTypeStrings.MyHome, home.Id));
        var reaction = new ReactToUgcCommand.Payload(LoveItEvent.ReactionType, home.Id, home.Owner);
        if (reactCommand.CanExecute(reaction))
            reactCommand.Execute(reaction);
        UpdateLoveState();
    }

    /// <summary>Takes the player's heart back. If the server refuses, the heart is shown again.</summary>
    private async Task OnUnLove(CancellationToken token)
    {
        var home = ugcInfo!;
        home.DeductReaction(LoveItEvent.ReactionType);
        // Stays false if the request throws, so a failure is treated like a refusal.
        var isTakenBack = false;
        try
        {
            // Sent without the model's token, so that closing the panel does not break off the
            // request.
            isTakenBack = await new DeleteReactionRequest(ReactionSource, home.Id!).TrySend(CancellationToken.None);
        }
        finally
        {
            // The home gets its heart back even after the panel has gone, because other code may
            // hold the same object. The properties are updated only while the model is alive.
            if (!isTakenBack)
                home.AddReaction(LoveItEvent.ReactionType);
            if (!token.IsCancellationRequested)
                UpdateLoveState();
        }
    }
}
