/*
 * Takes one creation at a time through the preview. SetupComponents checks the parameters, wires
 * the buttons and parts once, and hands the first creation to SetCurrentUGCItem, through which
 * Step and FetchAndShow pass the later ones too. That method chooses the controller for the
 * creation's type, binds the texts to the model and starts UpdateStuff, which cancels the loads of
 * the previous creation and begins those of the new one. Results reach the screen directly or
 * through the bound model. OnDisposed cancels what still runs and releases what setup has created.
 */
using System.Globalization;
using System.Numerics;
using Engine.Tweens;
using Engine.UI;
using Vyx2.Account;
using Vyx2.Analytics;
using Vyx2.Assets;
using Vyx2.Core;
using Vyx2.Rooms;
using Vyx2.Social;
using Vyx2.UI;
using Zephra.Account;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Shows one creation large or in full screen, with its buttons and the way to its neighbours in the list that it comes from.</summary>
public sealed partial class UGCPreview : UILoadable
{
    /// <summary>
    /// CreateParametersObject writes the parameters under these keys and SetupComponents reads them
    /// back, so both must use the same ones.
    /// </summary>
    private const string InfoKey = "UGC_INFO_KEY";
    private const string ModelsKey = "UGC_MODELS_KEY";
    private const string LoadMoreKey = "UGC_LOAD_MORE_KEY";
    private const string Creation = "c797de69-72c5-4bbc-9084-39080bca4249";
    private const string CloseButton = "5becdb86-7bd9-44ad-8493-699327fcf009";
    private const string ToggleOverlayButton = "98be85ea-7621-4460-8923-81413a988bc0";
    private const string NextButton = "e487d814-4bf1-4035-b25e-324736e8203a";
    private const string PreviousButton = "fffc356a-104b-4ff8-9232-cd36422dccda";
    private const string CommentsButton = "4221340f-eabd-47a3-a9b8-6cabf0e12b52";
    private const string CommentCount = "c4331816-94ef-4b18-b29c-617a21a56399";
    private const string DeleteButton = "46eaa3b5-bed3-45f2-9c44-afb25f22d1bd";
    private const string EditButton = "cf260a8a-60db-4c22-8284-fe63eed0eae1";
    private const string PrivacyButton = "d7bd4007-89c8-4a16-9ea1-ac9494c5d0f1";
    private const string ReportButton = "6a10a9a9-4ad9-4f25-865a-05f94cf1ada6";
    private const string EnterFullScreenButton = "ad3f13c9-b221-422c-a66c-a3605872d211";
    private const string ExitFullScreenButton = "9db9a143-e14e-4e91-a402-a3dbbeeab08a";
    private const string LoveIt = "79f4247b-2031-4d8c-b67e-75b39127f35e";
    private const string CommentsPanel = "f7e14c1f-354a-4edc-906f-8138437065fb";
    private const string Wheel = "3574f3ea-b74f-4659-9a0b-a1454530859e";
    private const string Maker = "abc21c2f-42c4-4fcc-8a2d-c51021b94815";
    private const string UnmuteButton = "6bab948a-0b1a-4b40-b116-5555e19d6ce9";
    private const string MuteButton = "d45185bb-e9c8-4347-a616-29516331748c";
    private const string Words = "5761d3b6-17e7-4caf-84bd-a4f001036837";
    private const string Actions = "47517a37-bf5b-4cf0-b373-6af5fd734fa1";
    private const string Fade = "9ab6ef0f-91ea-4ffe-9b65-8c5c6cdba6be";
    private const string Views = "25513d65-6aca-43b1-98d2-ebb09d50a941";
    private const string ViewCount = "e3d2df84-cc88-4e81-929d-1bd4878e70d6";
    private const string Title = "a6081cc2-af8e-40c8-b629-b609730ee569";
    private const string Age = "5154521a-5089-4496-951c-b48ca2806f38";
    private const string Author = "5f5d2dbe-9072-40d9-b64b-7d409bbbfb53";
    /// <summary>
    /// LoadNewest chooses between these two texts, depending on whether the service did not find
    /// the creation or failed in another way.
    /// </summary>
    internal const string GoneKey = "VYX2_UGC_GONE";
    internal const string UnreachableKey = "VYX2_UGC_UNREACHABLE";

    /// <summary>
    /// LoadMore asks for the next part once the current creation is among this many last ones. In a
    /// list of 20, that begins at index 15.
    /// </summary>
    private const int CreationsBeforeMore = 5;
    private const float SlideSeconds = 0.5f;

    /// <summary>Holds the rim of the paper, and as much room as there is at the picture's other side.</summary>
    private const float GapBesideSidePanel = 34f;

    private readonly TimeFormatter timeFormatter = new();
    /// <summary>
    /// AddSidePanel makes the panels hide one another, so a panel has to be added there to take
    /// part.
    /// </summary>
    private readonly List<ISidePanel> sidePanels = [];

    private UgcInfo currentUGCItem = null!;
    private List<UgcInfo> ugcItemListModels = [];
    /// <summary>
    /// Null if the caller gave no way to load more, while a request is running, and after the end
    /// of the list was reached.
    /// </summary>
    private Func<CancellationToken, Task<IReadOnlyList<object>?>>? requestMore;
    /// <summary>
    /// Replaced for each creation that is shown. Code that continues after an await must keep the
    /// token it started with, because this field may by then belong to another creation.
    /// </summary>
    private CancellationTokenSource tokenSource = new();
    private UGCPreviewModel uiControllerModel = null!;
    private UGCPreviewUIController? uiController;
    private PreviewPicture? picture;
    private Binder? binder;
    private ProfileSnapshotController? profileSnapshotController;
    private MuteToggle? muteToggle;
    private UGCComments? comments;
    /// <summary>
    /// Exists only while the buttons are hidden in full screen.
    /// </summary>
    private WayOut? wayToButtons;
    /// <summary>
    /// Set at the end of a successful setup, so that a closing event is sent only if there was a
    /// creation to open.
    /// </summary>
    private bool hasInitialized;

    public event Action? OnUGCDeleted;

    /// <summary>Raised when the player has saved the creation's title or privacy.</summary>
    public event Action<UgcItem>? OnItemUpdated;

    public event Action<bool>? OnOverlayVisibilityChanged;

    public event Action<IUGCPreviewRenderer>? OnUGCPreviewRendererCreated;

    /// <summary>
    /// The renderer is replaced when another creation is shown or when its files have changed, and
    /// the former one is disposed. Listen to OnUGCPreviewRendererCreated instead of keeping the
    /// instance.
    /// </summary>
    public IUGCPreviewRenderer? CurrentRenderer => picture?.Renderer;

    /// <summary>How much room a side panel takes from the picture. In a window, the panel mostly covers the free area beside the picture.</summary>
    private float RoomTakenBySidePanel =>
        Part(CommentsPanel).RectTransform.Width + GapBesideSidePanel + (uiController!.IsFullScreen ? 0f : Part("Window").RectTransform.OffsetMax.X);

    /// <summary>
    /// It is -1 if the current creation is not in the list, as can happen after OpenUGC. Then both
    /// step buttons are disabled and no neighbours are loaded in advance.
    /// </summary>
    private int Index => ugcItemListModels.IndexOf(currentUGCItem);

    /// <param name="selectedUgcItem">The creation to show first.</param>
    /// <param name="ugcModels">All creations among which the player can go back and forth.</param>
    /// <param name="loadMore">Loads further ones; returns null at the end of the list.</param>
    public static Dictionary<string, object?> CreateParametersObject(
        UgcInfo selectedUgcItem, List<UgcInfo>? ugcModels, Func<CancellationToken, Task<IReadOnlyList<object>?>>? loadMore = null) =>
        new() { [InfoKey] = selectedUgcItem, [ModelsKey] = ugcModels, [LoadMoreKey] = loadMore };

    public void OpenUGC(string ugcId) => OpenUGC(ugcId, uiControllerModel.StartWithVisibleUI);

    /// <summary>Shows another creation instead of the current one. If it cannot be loaded, the current one stays.</summary>
    public void OpenUGC(string ugcId, bool uiVisible) => FetchAndShow(ugcId, uiVisible).Detach("Another creation could not be shown");

    /// <summary>The rectangle of the creation's picture on the screen.</summary>
    internal RectTransform PictureRectangle => Part(Creation).RectTransform;

    /// <summary>
    /// Gives false as long as there is no controller, thus also before the first creation is set.
    /// </summary>
    public bool GetUiVisibility() => uiController?.GetUIVisibility() == true;

    public void SetUIOverlayVisibility(bool visible) => uiController?.SetUIVisibility(visible);

    public void HideUI()
    {
        // The panels are hidden separately below, so that this does not depend on the controller
        // reporting a change.
        SetUIOverlayVisibility(false);
        HideSidePanels();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "ugc_preview";
        // SetupLoves later loads the love toggle into its container, which needs this resource.
        RegisterDependency<TextAsset>(LoveItToggle.ResourceIdLoveIt, checkForPatches: true);
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        // Parameters are untyped, so a missing or wrong value becomes an empty list. The caller's
        // list itself is kept, not a copy, and LoadMore extends it.
        ugcItemListModels = Parameters?.GetValueOrDefault(ModelsKey) as List<UgcInfo> ?? [];
        requestMore = Parameters?.GetValueOrDefault(LoadMoreKey) as Func<CancellationToken, Task<IReadOnlyList<object>?>>;
        // A creation without a type cannot be shown, since the type decides which rules
        // SetupController loads.
        if (Parameters?.GetValueOrDefault(InfoKey) is not UgcInfo { Type.Length: > 0 } first)
        {
            Close();
            return;
        }

        try
        {
            // Buttons and parts come before the first creation, because UpdateStuff uses the
            // avatar, the comments and the picture at once. The handlers may refer to the
            // controller although it does not exist yet, since they read the field only when
            // clicked.
            SetupButtons();
            SetupParts();
            UgcPublishedEvent.UgcPublished += OnUgcPublished;
            SetCurrentUGCItem(first);
            this.Listen<StandingEvent>(_ => ShowWords());
            hasInitialized = true;
            EventBus.Instance.Publish(new UGCPreviewEvent(UGCPreviewEvent.EventType.Opened, first.Type));
        }
        catch (Exception e)
        {
            // An unknown type also ends here: SetupController throws for it while the first
            // creation is set.
            Report.Exception(e, $"UgcType: '{first.Type}'");
            Close();
        }
    }

    /// <summary>Shows the buttons when the pointer moves, except over a page with links, which the buttons would cover.</summary>
    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (App.Input.MouseDelta != default && DataModels.Get<SceneData>().LastViewer is not ArtBookViewer { HasLinks: true })
            uiController?.OnPointerMoved();
    }

    protected override void OnDisposed()
    {
        // Cancelled first, so that running loads are told to stop before the parts they write to
        // are disposed. The null checks are needed because setup may have closed the preview
        // before it created these parts.
        tokenSource.Cancel();
        // The event outlives the preview and would otherwise keep calling it.
        UgcPublishedEvent.UgcPublished -= OnUgcPublished;
        binder?.Dispose();
        wayToButtons?.Dispose();
        picture?.Dispose();
        profileSnapshotController?.Dispose();
        muteToggle?.Dispose();
        uiController?.Dispose();
        sidePanels.ForEach(panel => panel.Dispose());
        if (!App.Lifecycle.IsQuitting)
            ReportClosed();
        base.OnDisposed();
    }

    private static void ShowNumber(TextUI text, int number) => text.SetText(number.ToString(CultureInfo.InvariantCulture));

    private void ReportClosed()
    {
        // If setup failed, there may be no current creation whose type could be sent. The activity
        // bar has to come back in either case.
        if (hasInitialized)
            EventBus.Instance.Publish(new UGCPreviewEvent(UGCPreviewEvent.EventType.Closed, currentUGCItem.Type));
        EventBus.Instance.Publish(new ActivityBarEvent(ActivityBarEventType.SHOW_ACTIVITY_BAR));
    }

    private void SetupButtons()
    {
        // The handlers are attached once and read the current creation, controller and token at
        // the time of the click. They therefore stay right when the player goes on to another
        // creation.
        Part<ButtonUI>(CloseButton).Clicked += Close;
        Part<ButtonUI>(ToggleOverlayButton).Clicked += () => uiController!.ToggleUIVisibility();
        Part<ButtonUI>(NextButton).Clicked += () => Step(1);
        Part<ButtonUI>(PreviousButton).Clicked += () => Step(-1);
        Part<ButtonUI>(EnterFullScreenButton).Clicked += () => uiController!.SetFullScreen(true);
        Part<ButtonUI>(ExitFullScreenButton).Clicked += () => uiController!.SetFullScreen(false);
        Part<ButtonUI>(DeleteButton).Clicked += () => Delete().Detach("A creation could not be deleted");
        Part<ButtonUI>(EditButton).Clicked += () =>
            UGCHelper.EditButtonClicked(Part<ButtonUI>(EditButton).Button, currentUGCItem.ToDownloadingInfo(), currentUGCItem.Item!, tokenSource.Token);
        Part<ButtonUI>(PrivacyButton).Clicked += () =>
            UGCHelper.PrivacyEditButtonClicked(Part<ButtonUI>(PrivacyButton).Button, currentUGCItem.ToDownloadingInfo(), currentUGCItem.Item!, tokenSource.Token);
        Part<ButtonUI>("SubmittedToCompetition Button").Clicked += () =>
            EventBus.Instance.Publish(new CompetitionUGCEvent(CompetitionUGCEvent.EventType.ClickedOnUGCLock, currentUGCItem));
        Part<ButtonUI>(ReportButton).Clicked += () => ReportCreation().Detach("A creation could not be reported");
    }

    private void SetupParts()
    {
        picture = new PreviewPicture(
            Part<ImageRawUI>(Creation), Part("Picture").AspectFitter,
            Part(Wheel), Part<TextUI>("Trouble"));
        // Subscribed before the first call of Begin, which already creates a renderer.
        picture.RendererCreated += OnRendererCreated;
        profileSnapshotController = new ProfileSnapshotController(Part<ContainerUI>(Maker));
        muteToggle = new MuteToggle(
            VYX2MixerGroupType.Names.UGC, Part<ButtonUI>(UnmuteButton), Part<ButtonUI>(MuteButton));
        _ = new UGCPreviewMovieControls(this);
        SetupLoves();
        comments = new UGCComments(
            Part<ButtonUI>(CommentsButton).Button, Part(CommentsPanel).RectTransform, Part<TextUI>(CommentCount).Text);
        AddSidePanel(comments);
    }

    /// <summary>Loads the rules for the buttons around the creation, which differ between the kinds of creations.</summary>
    private void SetupController(string? type)
    {
        // Read before the old controller is disposed, so that full screen survives a change to
        // another kind of creation. It is null only for the first controller, which then starts as
        // its model says.
        var isFullScreen = uiController?.IsFullScreen;
        uiController?.Dispose();
        // A type without a studio or a preview model cannot be shown and ends in the exception.
        uiControllerModel = App.Resources.Load<UGCPreviewModel>(
            CreationKinds.Find(type)?.Studio?.Preview ?? throw new NotSupportedException("UGC Type is not handled!"));
        // IsBusy receives the method itself, not its present result, so the controller can ask
        // anew whether a side panel is open. The current creation must already be set here.
        uiController = new UGCPreviewUIController(uiControllerModel) { IsBusy = IsSidePanelVisible, UgcInfo = currentUGCItem };
        // Subscribed before SetupInitialMode, so that a change raised there already puts the stage
        // in its place.
        uiController.UiVisibilityChanged += OnUiVisibilityChanged;
        (string Id, UGCPreviewUIElementModel Rule)[] rules =
        [
            (Words, uiControllerModel.AvatarInfo),
            (CloseButton, uiControllerModel.CloseBtn),
            (CommentsButton, uiControllerModel.CommentsBtn),
            (DeleteButton, uiControllerModel.DeleteBtn),
            (EditButton, uiControllerModel.EditBtn),
            (ReportButton, uiControllerModel.ReportBtn),
            (EnterFullScreenButton, uiControllerModel.EnterFullScreenBtn),
            (ExitFullScreenButton, uiControllerModel.ExitFullScreenBtn),
            (NextButton, uiControllerModel.NextBtn),
            (PreviousButton, uiControllerModel.PreviousBtn),
            ("GenericMuteToggle Container", uiControllerModel.GenericMuteButton),
            ("Movie Controls Container", uiControllerModel.MovieControls),
            (LoveIt, uiControllerModel.LoveItButton),
            (Actions, uiControllerModel.BottomRightContainer),
            (Fade, uiControllerModel.Fade),
            ("Privacy Button Container", uiControllerModel.PrivacyButtonContainer),
            ("SubmittedToCompetition Container", uiControllerModel.SubmittedToCompetitionContainer),
        ];
        foreach (var (id, rule) in rules)
            uiController.MapElement(Part(id), rule);
        // Comes after the mapping, so that the initial mode finds the elements with their rules.
        uiController.SetupInitialMode(isFullScreen ?? uiControllerModel.StartInFullScreen, uiControllerModel.StartWithVisibleUI);
    }

    private async Task FetchAndShow(string ugcId, bool uiVisible)
    {
        // The token belongs to the creation shown now. If the player goes on to another one during
        // the load, this load is cancelled and does not replace it.
        var (token, wasVisible) = (tokenSource.Token, GetUiVisibility());
        var creation = await UGCPreviewFeature.Fetch(ugcId, token);
        if (creation is null)
            return;

        // If the player has shown or hidden the buttons while the creation was loading, that choice is kept.
        var isVisible = GetUiVisibility();
        // The visibility had to be read before this line. Setting a creation of another kind runs
        // SetupInitialMode, which would hide the player's choice.
        HideSidePanels();
        SetCurrentUGCItem(creation);
        SetUIOverlayVisibility(isVisible == wasVisible ? uiVisible : isVisible);
    }

    private void Step(int places)
    {
        var index = Index + places;
        // The first check is needed for a creation outside the list: from -1, a step forward would
        // give 0, which looks valid. In a list of 3, a step from index 2 gives 3 and is ignored.
        if (Index < 0 || index < 0 || index >= ugcItemListModels.Count)
            return;

        HideSidePanels();
        // If the next creation is of another kind, its own model decides again in SetupController.
        SetUIOverlayVisibility(uiControllerModel.StartWithVisibleUI);
        SetCurrentUGCItem(ugcItemListModels[index]);
    }

    private void SetCurrentUGCItem(UgcInfo model)
    {
        // Compared before the field is overwritten. On the first call there is no current
        // creation, and the missing controller ends the check before its type is read.
        var isOfOtherKind = uiController is null || model.Type != currentUGCItem.Type;
        currentUGCItem = model;
        if (isOfOtherKind)
            SetupController(model.Type);
        else
            uiController!.UgcInfo = model;
        // The old bindings have to go, or changes to the previous creation would still write into
        // the texts of this one.
        binder?.Dispose();
        binder = new Binder(model);
        // The loads below only change the model, and these bindings bring the change to the
        // screen. A new lifecycle status, for example, makes the controller check the rules of its
        // buttons again.
        binder.Bind(nameof(model.LifecycleStatus)).To(uiController!.Refresh);
        binder.Bind(nameof(model.CommentCount)).To(() => ShowNumber(Part<TextUI>(CommentCount), model.CommentCount));
        binder.Bind(nameof(model.Views)).To(() => ShowNumber(Part<TextUI>(ViewCount), model.Views));
        binder.Bind(nameof(model.Title)).To(ShowWords);
        binder.Bind(nameof(model.PrivacyStatus)).To(ShowWords);
        binder.Bind(nameof(model.IsHidden)).To(ShowWords);
        binder.Bind(nameof(model.LastEditedDate)).To(ShowWords);
        UpdateStuff().Detach("UGCPreview:OnInfoChanged failed");
    }

    private async Task UpdateStuff()
    {
        // Ends the loads of the previous creation, including its repeated LoadNewest, before those
        // of this one begin.
        tokenSource.Cancel();
        tokenSource = new CancellationTokenSource();
        var (creation, token) = (currentUGCItem, tokenSource.Token);
        ShowStepButtons();
        // Hidden before the count is shown, since ShowLoveCount reads it. Otherwise the sentence
        // would name the previous creation's lover.
        latestLover!.Visible = false;
        ShowLoveCount();
        comments!.SetEntity(creation, creation.OwnerProfile, creation.CommentCount);
        Part(Views).Visible = creation.Type == UGCTypeStrings.Movies;
        // The range holds the creation and one neighbour on each side, cut at the ends of the
        // list. In a list of 10, index 4 gives 3 to 5, index 0 gives 0 and 1, and index 9 gives 8
        // and 9. Begin must come before LoadNewest, which calls Update on the same picture.
        picture!.Begin(creation, Index < 0 ? [] : ugcItemListModels[Math.Max(0, Index - 1)..Math.Min(ugcItemListModels.Count, Index + 2)]);
        // Not awaited with the others, because it first waits for some time and would delay the
        // view event.
        FollowChanges(creation, token).Detach("A creation does not follow its changes");
        await Task.WhenAll(
            LoadNewest(creation, token), UpdateOwnerProfile(creation, token), ShowLovers(creation, token), SetupLoveItButton(creation, token),
            LoadWhatItsOwnerIsTold(creation, token), LoadMore());
        // LoadMore ignores the token, so the player may have gone on by now. Track reads the
        // current creation and would then count a view for the wrong one.
        token.ThrowIfCancellationRequested();
        Track("view");
    }

    private void Track(string action) =>
        QuillfenEntityActionHandler.CreateEvent(currentUGCItem.Type, action, entitySub2: currentUGCItem.Id, context: MovieContext.Of(currentUGCItem.Item!));

    private void ShowStepButtons()
    {
        // In a list of 3, index 0 allows only the next one and index 2 only the previous one. With
        // index -1, both are disabled.
        Part<ButtonUI>(PreviousButton).SetEnabled(Index > 0);
        Part<ButtonUI>(NextButton).SetEnabled(Index >= 0 && Index < ugcItemListModels.Count - 1);
    }

    /// <summary>Loads the next part of the list before the player reaches the last creation.</summary>
    private async Task LoadMore()
    {
        // A list of fewer than five creations is extended at once, even if the current one is not
        // in it.
        if (Index < ugcItemListModels.Count - CreationsBeforeMore || requestMore is not { } request)
            return;

        // The request is not cancelled if the player goes on, since the same part of the list cannot be requested again.
        requestMore = null;
        // Starts empty rather than null, because null means the end of the list. If the request
        // throws, the finally block therefore restores it and a later creation can try again.
        IReadOnlyList<object>? page = [];
        try
        {
            page = await request(CancellationToken.None);
        }
        finally
        {
            requestMore = page is null ? null : request;
        }

        ugcItemListModels.AddRange((page ?? []).Cast<UgcInfo>());
        // The preview may have been closed during the request, which nothing cancels.
        if (this.IsAlive())
            ShowStepButtons();
    }

    private void ShowWords()
    {
        var texts = Managers.LocalizationManager;
        var date = FormattingUtility.ToDate(currentUGCItem.LastEditedDate).ToLocalTime();
        Part<TextUI>(Title).SetText(currentUGCItem.Title);
        var isHidden = UGCHelper.IsHiddenByParents(currentUGCItem);
        // Any of three reasons is enough for the private sign: hidden by parents, hidden by the
        // service's flag, or set to private.
        var isPrivate = isHidden || currentUGCItem.IsHidden || currentUGCItem.PrivacyStatus == PrivacyStatusStrings.Private;
        Part("private").Visible = isPrivate;
        Part("public").Visible = !isPrivate;
        // Hiding by parents comes first. The text that only the owner sees the creation appears
        // just for one that is hidden without being private; a private one shows its age even if
        // it is hidden too.
        Part<TextUI>(Age).SetText(isHidden
            ? texts.Translate("ZEP_STANDING_HIDDEN")
            : currentUGCItem is { IsHidden: true, PrivacyStatus: not PrivacyStatusStrings.Private }
            ? texts.Translate("VYX2_CREATION_ONLY_YOU")
            : texts.Translate("VYX2_UGC_TIMESTAMP_MODIFIED").Replace("{0}", timeFormatter.HowLongAgo(date)));
    }

    private async Task UpdateOwnerProfile(UgcInfo creation, CancellationToken token)
    {
        var author = Part<TextUI>(Author);
        // The name that came with the creation bridges the time until the profile has loaded.
        // Without one, the text is emptied so that the previous author does not remain.
        author.SetText(creation.OwnerProfile?.Name is { Length: > 0 } known ? By(known) : "");
        if (await ProfileManager.Instance.GetProfileFromCacheOrService(creation.Owner, token) is not { } owner)
            return;

        profileSnapshotController!.UpdateProfile(owner);
        author.SetText(By(owner.Name ?? ""));

        static string By(string name) => Managers.LocalizationManager.Translate("VYX2_UGC_CREATOR_BY").Replace("{0}", name);
    }

    /// <summary>Loads what lists do not say: whether somebody in it has left it, and perhaps the lifecycle status, on which the owner's buttons depend.</summary>
    private static async Task LoadWhatItsOwnerIsTold(UgcInfo creation, CancellationToken token)
    {
        // For creations of other players, the service is not asked at all.
        if (creation.Owner != Current.Profile?.Id || await Services.UgcService!.GetUgcInfoAsync(creation.Id!, token) is not { } info)
            return;

        creation.IsHidden = info.IsHidden;
        // A status that is already known is kept; only a missing one is filled in.
        if (string.IsNullOrEmpty(creation.LifecycleStatus))
            creation.LifecycleStatus = info.LifecycleStatus;
    }

    private async Task FollowChanges(UgcInfo creation, CancellationToken token)
    {
        // UpdateStuff has just started LoadNewest itself, so the repetition begins only after a
        // pause. It ends with the creation's token.
        await App.Loop.Seconds(RepeatedWork.SecondsUntilSeen, token);
        RepeatedWork.Every(RepeatedWork.SecondsUntilSeen, () => LoadNewest(creation, token), "A creation does not follow its changes", token);
    }

    /// <summary>Loads the creation's newest data, because its author may have saved it again since the list was loaded.</summary>
    private async Task LoadNewest(UgcInfo creation, CancellationToken token)
    {
        // Stays null if the service answered, which tells the picture that it may show the
        // creation live.
        string? trouble = null;
        try
        {
            if (await UgcManager.Refresh(creation, token))
                ShowLovers(creation, token).Detach("The lovers of a creation are not shown");
        }
        catch (ServiceException e)
        {
            trouble = e is ServiceNotFoundException ? GoneKey : UnreachableKey;
        }

        // Called after a failure too, so that the picture can show the saved image or explain the
        // trouble. If the files are the ones already shown, it changes nothing, so repeated calls
        // do not restart a movie.
        await picture!.Update(creation, trouble, token);
    }

    private async Task Delete()
    {
        var creation = currentUGCItem;
        // If the sequence does not report success, nobody is told and the preview stays open.
        if (!await new DeleteUGCSequence(creation.ToDownloadingInfo()).Run(tokenSource.Token))
            return;

        Receivers.Tell(OnUGCDeleted, receiver => receiver());
        Close();
    }

    private async Task ReportCreation()
    {
        // Id and owner are both read before the wait, so the report concerns the creation that was
        // clicked even if the player goes on meanwhile. For the same reason, the load of the
        // profile is not tied to the creation's token.
        var id = currentUGCItem.Id!;
        if (await ProfileManager.Instance.GetProfileFromCacheOrService(currentUGCItem.Owner, CancellationToken.None) is { } owner)
            EventBus.Instance.Publish(new ReportContentEvent(owner, id, "UGC"));
    }

    private void OnRendererCreated(IUGCPreviewRenderer renderer)
    {
        if (renderer is IWatchProgressable movie)
        {
            // The handlers look up the controller when the event comes, because it is replaced
            // with the kind of creation.
            movie.WatchProgressChanged += progress => uiController!.WatchProgressChanged(progress);
            movie.StartedPlaying += () => uiController!.PlaybackStarted();
        }

        Receivers.Tell(OnUGCPreviewRendererCreated, receiver => receiver(renderer));
    }

    private void OnUgcPublished(UgcItem item)
    {
        // The event is raised for other creations as well, and only the shown one concerns the
        // listeners here.
        if (currentUGCItem.Id != item.Id)
            return;

        Receivers.Tell(OnItemUpdated, receiver => receiver(item));
    }

    private void OnUiVisibilityChanged(bool visible)
    {
        var isFullScreen = uiController!.IsFullScreen;
        // The same stage moves between the two parents instead of existing twice. It does not keep
        // its world placement, so it takes its place from the new parent.
        Part("Stage").RectTransform.SetParent(Part(isFullScreen ? "Full screen" : "Window").RectTransform, keepWorldPlacement: false);
        Part("Paper").Visible = !isFullScreen;
        Part("Movie Controls Container").RectTransform.SetParent(Part(isFullScreen ? "Over the movie" : "Beside the movie").RectTransform, keepWorldPlacement: false);

        // Escape shows hidden buttons first, even if a link covers the whole picture, then leaves full screen, and then closes the preview.
        wayToButtons?.Dispose();
        wayToButtons = isFullScreen && !visible ? App.Events.AddWayOut(uiController.ToggleUIVisibility) : null;
        // In full screen, Escape must not close the preview directly.
        Part<ButtonUI>(CloseButton).Button.AnswersEscape = !isFullScreen;
        Receivers.Tell(OnOverlayVisibilityChanged, receiver => receiver(visible));
        if (!visible)
            HideSidePanels();
    }

    private void AddSidePanel(ISidePanel panel)
    {
        sidePanels.Add(panel);
        // The others are hidden before the stage is narrowed. Should one of them widen it in its
        // HideBegan, the call of NarrowStage after the loop replaces that movement.
        panel.ShowBegan += () =>
        {
            foreach (var other in sidePanels.Where(other => other != panel))
                other.Hide();
            NarrowStage(RoomTakenBySidePanel, Ease.InOutBack);
        };
        panel.HideBegan += () =>
        {
            // When one panel gives way to another, the stage stays narrow and the buttons are not
            // hidden.
            if (IsSidePanelVisible())
                return;

            NarrowStage(0f, Ease.OutBack);
            uiController!.TryStartAutoHide();
        };
    }

    private bool IsSidePanelVisible() => sidePanels.Exists(panel => panel.IsVisible);

    private void HideSidePanels() => sidePanels.ForEach(panel => panel.Hide());

    private void NarrowStage(float room, Ease ease)
    {
        var stage = Part("Stage").RectTransform;
        // Ends a slide that is still running, since two at once would both set the offset. The new
        // one starts from wherever the stage is.
        App.Tweens.Kill(stage);
        // The right edge moves inwards by the room: 400 gives an offset of -400, and 0 brings the
        // full width back.
        App.Tweens.To(() => stage.OffsetMax, offset => stage.OffsetMax = offset, new Vector2(-room, 0f), SlideSeconds).SetTarget(stage).SetEase(ease);
    }
}
