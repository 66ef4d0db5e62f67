using Vyx2.Quests;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.Creations;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>
/// Publishes the creation in an editor, and brings the player back to his room with the browser open, unless he goes elsewhere. It can run once.
/// Disposing it closes whatever is still open.
/// </summary>
public abstract partial class BasePublishUgcSequence(UGCViewer viewer, ArtbookUnownedItemsSelectorController unownedItemsSelectorController) : PublishPopupSequence
{
    /// <summary>Whether the player is brought back after the save. If not, he stays in the editor.</summary>
    public bool LeadsBack { get; set; } = true;

    public bool HasSaved { get; private set; }

    protected override VIPGatingEventType DailyLimitVIPGatingEventType => VIPGatingEventType.PUBLISH_ARTBOOK_DAILY_LIMIT;

    protected override string? PublicTitle =>
        !string.IsNullOrEmpty(viewer.Id) && viewer.StoredPrivacy == PrivacyStatusStrings.Public ? viewer.StoredTitle ?? "" : null;

    /// <summary>Ends when the creation is saved and the player has been brought back, or when he has cancelled.</summary>
    public virtual async Task Run(CancellationToken token)
    {
        if (await unownedItemsSelectorController.IsAnythingMissing(token) && await PromptAboutUnownedItems(token))
            return;

        // The program may close while the player is being asked.
        using var editing = CancellationTokenSource.CreateLinkedTokenSource(token, viewer.Lifetime);
        token = editing.Token;
        var container = await OpenLayout(nameof(UIConfig.FixedLayers.Back), token);
        await CompleteForMovie(IntroQuestId.intro_quest_2022_create_18_SaveMovieButton, token);
        if (await AskForTitleAndPrivacy(container, token) is not var (title, privacy))
            return;

        var wasPublic = PublicTitle is not null;
        (viewer.Title, viewer.Privacy) = (title, privacy);

        // Should the save fail, the creation counts as unsaved, even if he has changed nothing in it.
        viewer.IsWantedAsItIs = true;
        if (!await Save(token))
            return;

        token.ThrowIfCancellationRequested();
        await CompleteForMovie(IntroQuestId.intro_quest_2022_create_19_PublishMovieButton, CancellationToken.None);
        Dispose();
        HasSaved = true;
        if (!LeadsBack)
            return;

        // Among the newest of all stands only what others see for the first time.
        await new RoomJoiner().Return();
        UGCBrowserManager.Instance.OpenLastBrowser(
            viewer.GetUgcType(),
            wasPublic || viewer.Privacy == PrivacyStatusStrings.Private ? UGCTypeStrings.SubCategoryMyUgc : UGCTypeStrings.SubCategoryRecentUgc);
    }

    protected override string? GetUGCType() => viewer.GetUgcType();

    protected override string? GetPrivacy() => viewer.Privacy;

    protected override string? GetTitle() => viewer.Title;

    protected override void KeepTitle(string title) => viewer.Title = title;

    protected override void KeepPrivacy(string privacy) => viewer.Privacy = privacy;

    /// <summary>Saves the creation. Where a former friend in it keeps it from others, the player decides between the two. Returns whether it is saved.</summary>
    private async Task<bool> Save(CancellationToken token)
    {
        Dispose();
        await LoadSpinner(await OpenLayout(nameof(UIConfig.FixedLayers.Back), token), token);
        try
        {
            await viewer.Save(token);
            return true;
        }
        catch (FormerFriendsException former)
        {
            Dispose();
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
}
