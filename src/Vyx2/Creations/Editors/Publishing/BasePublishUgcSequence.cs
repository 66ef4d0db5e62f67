using Vyx2.Account;
using Vyx2.Quests;
using Vyx2.Rooms;
using Vyx2.Shops;
using Vyx2.UI;
using Zephra.Account;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>
/// Publishes the creation in an editor, and brings the player back to his room with the browser open, unless he goes elsewhere. It can run once.
/// Disposing it closes whatever is still open.
/// </summary>
public abstract partial class BasePublishUgcSequence(UGCViewer viewer, ArtbookUnownedItemsSelectorController unownedItemsSelectorController) : IDisposable
{
    public const string ContainerLayout = "publish_ugc_container_generic";
    public const string PopupContainer = "45a4c50a-4e6b-448a-9dea-cae34c1a712d";

    private const string BackLayer = nameof(UIConfig.FixedLayers.Back);

    private UILoadable? spinner;
    private UILoadable? layout;
    private PublishUgcPopup? popup;
    private bool publishingConfirmed;
    private bool publishingCancelled;

    /// <summary>Whether the player is brought back after the save. If not, he stays in the editor.</summary>
    public bool LeadsBack { get; set; } = true;

    public bool HasSaved { get; private set; }

    protected virtual string DailyLimitsFirstText => Kind.LimitOfDayKey;

    protected virtual string DailyLimitsSecondText => Kind.LeftTodayKey;

    protected virtual string DailyLimitsLastText => "VYX2_UGC_DAILYLIMIT_LASTTEXT";

    protected virtual VIPGatingEventType DailyLimitVIPGatingEventType => VIPGatingEventType.PUBLISH_ARTBOOK_DAILY_LIMIT;

    protected virtual string GetPublishTitleId => Kind.PublishKey;

    protected virtual string GetPublishInputDefaultId => Kind.TitleHintKey;

    private StudioKind Kind => CreationKinds.Find(viewer.GetUgcType())!.Studio!;

    /// <summary>Ends when the creation is saved and the player has been brought back, or when he has cancelled.</summary>
    public virtual async Task Run(CancellationToken token)
    {
        if (await unownedItemsSelectorController.IsAnythingMissing(token) && await PromptAboutUnownedItems(token))
            return;

        // The program may close while the player is being asked.
        using var editing = CancellationTokenSource.CreateLinkedTokenSource(token, viewer.Lifetime);
        token = editing.Token;
        await ShowSpinner(token);
        var limits = await GetDailyLimits(token);
        layout = await LoadLayout(token);
        popup = await LoadPopup(limits, token);
        UIUtility.MoveUiIntoContainer(layout.GetComponentById(PopupContainer), popup);
        CloseSpinner();
        await CompleteForMovie(IntroQuestId.intro_quest_2022_create_18_SaveMovieButton, token);

        await PromptAboutPublishing(token);
        ClosePopup();
        CloseLayout();
        if (!publishingConfirmed)
            return;

        // Should the save fail, the creation counts as unsaved, even if he has changed nothing in it.
        viewer.IsWantedAsItIs = true;
        if (!await Save(token))
            return;

        token.ThrowIfCancellationRequested();
        await CompleteForMovie(IntroQuestId.intro_quest_2022_create_19_PublishMovieButton, CancellationToken.None);
        CloseSpinner();
        HasSaved = true;
        if (!LeadsBack)
            return;

        await new RoomJoiner().Return();
        OpenUgcBrowser();
    }

    public virtual void Dispose()
    {
        ClosePopup();
        CloseSpinner();
        CloseLayout();
        GC.SuppressFinalize(this);
    }

    protected virtual PublishUgcPopup CreatePublishUgcPopup(Dictionary<string, object?> parameters) =>
        Managers.UIManager.Open<PublishUgcPopup>(BackLayer, parameters: parameters);

    protected virtual Dictionary<string, object?> CreatePublishPopupParameters(UGCDailyLimitsData limits) => PublishUgcPopup.CreateParameters(
        GetPublishTitleId, GetPublishInputDefaultId, viewer.Title, viewer.Privacy, WithinDailyLimits(limits), "", GenerateLimitsText(limits), OnDailyLimitsError,
        Kind.Showing, UpdatingPublicUGC());

    protected bool WithinDailyLimits(UGCDailyLimitsData limits) => UpdatingPublicUGC() || !limits.IsReached;

    protected string? GenerateLimitsText(UGCDailyLimitsData limits) =>
        UpdatingPublicUGC() ? null : DailyLimits.Describe(limits, DailyLimitsFirstText, DailyLimitsSecondText, DailyLimitsLastText);

    protected void OnDailyLimitsError() => EventBus.Instance.Publish(new VIPGatingEvent(DailyLimitVIPGatingEventType));

    /// <summary>Saves the creation. Where a former friend in it keeps it from others, the player decides between the two. Returns whether it is saved.</summary>
    private async Task<bool> Save(CancellationToken token)
    {
        await ShowSpinner(token);
        try
        {
            await viewer.Save(token);
            return true;
        }
        catch (FormerFriendsException former)
        {
            CloseSpinner();
            var takesOut = await NotSavedPopup.AskAbout(former, token);
            if (takesOut == true)
                ArtBookEditor.Instance?.TakeOut(former.Players);
            if (takesOut != false)
                return false;
        }

        viewer.Privacy = PrivacyStatusStrings.Private;
        return await Save(token);
    }

    private Task CompleteForMovie(IntroQuestId step, CancellationToken token) =>
        viewer.GetUgcType() == UGCTypeStrings.Movies ? IntroQuest.TryComplete(token, step) : Task.CompletedTask;

    private bool UpdatingPublicUGC() => !string.IsNullOrEmpty(viewer.Id) && viewer.StoredPrivacy == PrivacyStatusStrings.Public;

    private Task<UGCDailyLimitsData> GetDailyLimits(CancellationToken token) =>
        Services.UgcService!.GetDailyLimitsAsync(Current.Profile!.Id!, viewer.GetUgcType(), token);

    private static Task<UILoadable> LoadLayout(CancellationToken token) =>
        Managers.UIManager.OpenByResourceId<UILoadable>(null, ContainerLayout, BackLayer).WaitUntilLoaded(token);

    private async Task<PublishUgcPopup> LoadPopup(UGCDailyLimitsData limits, CancellationToken token)
    {
        var opened = popup = await CreatePublishUgcPopup(CreatePublishPopupParameters(limits)).WaitUntilLoaded(token);
        opened.OnPublishPressed += (title, privacy) => PublishPopup_OnPublishPressed(title, privacy, token).Detach("A creation could not be published");
        opened.OnCancelPressed += PublishPopup_OnCancelPressed;
        opened.TitleTyped += title => viewer.Title = title;
        opened.PrivacyChosen += privacy => viewer.Privacy = privacy;
        return opened;
    }

    private async Task PublishPopup_OnPublishPressed(string title, string privacy, CancellationToken token)
    {
        (viewer.Title, viewer.Privacy) = (title, privacy);
        if (!await RegistrationNeeded(token))
        {
            publishingConfirmed = true;
            return;
        }

        viewer.Privacy = PrivacyStatusStrings.Private;
        popup.OrNull()?.GoOnPrivately();
    }

    private void PublishPopup_OnCancelPressed() => publishingCancelled = true;

    /// <summary>Offers registration if it is needed, which is only the case for a creation that becomes public.</summary>
    private async Task<bool> RegistrationNeeded(CancellationToken token) =>
        viewer.Privacy == PrivacyStatusStrings.Public && !UpdatingPublicUGC() && !await AccountGate.Pass(Kind.Showing, token, Kind.Origin);

    /// <summary>Waits for the player's answer. If other code closes the popup, that counts as cancelled.</summary>
    private Task PromptAboutPublishing(CancellationToken token) =>
        App.Loop.Until(() => publishingConfirmed || publishingCancelled || !popup!.IsOpen(), token);

    private void OpenUgcBrowser() => UGCBrowserManager.Instance.OpenLastBrowser(
        viewer.GetUgcType(), viewer.Privacy == PrivacyStatusStrings.Private ? UGCTypeStrings.SubCategoryMyUgc : UGCTypeStrings.SubCategoryRecentUgc);

    private async Task ShowSpinner(CancellationToken token) =>
        spinner = await Managers.UIManager.OpenByResourceId<UILoadable>(null, "spinner_fullscreen", BackLayer).WaitUntilLoaded(token);

    private void CloseSpinner() => UIUtility.Close(ref spinner);

    private void ClosePopup() => UIUtility.Close(ref popup);

    private void CloseLayout() => UIUtility.Close(ref layout);
}
