using Vyx2.Creations;
using Vyx2.UI;
using Zephra.Creations;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Avatars;

/// <summary>
/// Publishes the look that is shown on the phone: asks for its title and privacy, saves it, and offers to show it to the player. The
/// creator of this object must dispose it, which closes all screens that are still open.
/// </summary>
public sealed class PublishLookSequence(DressingRoomLooksEditor editor, DressingRoomLooksViewer viewer) : PublishPopupSequence
{
    private const double SecondsUntilPictureIsGone = 0.5;
    private const double SecondsUntilFittingRoomIsBack = 1;

    private CancellationTokenSource? innerCTS;
    private PublishLookLayout? layout;
    private UGCPublishingConfirmedPopup? confirmationPopup;

    protected override VIPGatingEventType DailyLimitVIPGatingEventType => VIPGatingEventType.PUBLISH_LOOK_DAILY_LIMIT;

    protected override string? GetUGCType() => viewer.GetUgcType();

    protected override string? GetPrivacy() => viewer.Privacy;

    protected override string? GetTitle() => viewer.Title;

    protected override void KeepTitle(string title) => viewer.Title = title;

    protected override void KeepPrivacy(string privacy) => viewer.Privacy = privacy;

    /// <exception cref="OperationCanceledException">The player has discarded the picture or has left.</exception>
    public async Task Run(CancellationToken token)
    {
        innerCTS?.Cancel();
        innerCTS = new CancellationTokenSource();
        using var joint = CancellationTokenSource.CreateLinkedTokenSource(token, innerCTS.Token);

        layout = await Managers.UIManager.Open<PublishLookLayout>(nameof(UIConfig.FixedLayers.Back)).WaitUntilLoaded(joint.Token);
        layout.TrashButtonPressed += () => BackToLooks(token);
        var container = layout.Part<ContainerUI>(PublishLookLayout.PopupContainer);
        var answer = await AskForTitleAndPrivacy(container, joint.Token);
        layout.SetTrashButtonInteractability(false);
        if (answer is not var (title, privacy))
        {
            BackToLooks(token);
            return;
        }

        (viewer.Title, viewer.Privacy) = (title, privacy);
        await LoadSpinner(container, joint.Token);
        var look = await viewer.SaveAsNew(joint.Token);
        UgcPublishedEvent.OnUgcPublished(look);
        joint.Token.ThrowIfCancellationRequested();
        CloseSpinner();

        var wantsToView = await OfferToView(container, joint.Token);
        Dispose();
        editor.AnimateOutLooksPicture();
        await DressingRoomLooks.Instance!.Close();
        if (!wantsToView)
            return;

        await App.Loop.Seconds(SecondsUntilFittingRoomIsBack, CancellationToken.None);

        // The way back to a competition closes the fitting room.
        if (UGCBrowserManager.Instance.IsForCompetition && !await UnsavedWork.MayLeave())
            return;

        UGCBrowserManager.Instance.OpenLastBrowser(
            UGCTypeStrings.Looks, privacy == PrivacyStatusStrings.Private ? UGCTypeStrings.SubCategoryMyUgc : UGCTypeStrings.SubCategoryRecentUgc);
    }

    public override void Dispose()
    {
        innerCTS?.Cancel();
        UIUtility.Close(ref confirmationPopup);
        base.Dispose();
        UIUtility.Close(ref layout);
    }

    private async Task<bool> OfferToView(ContainerUI container, CancellationToken token)
    {
        bool? answer = null;
        confirmationPopup = Managers.UIManager.Open<UGCPublishingConfirmedPopup>(nameof(UIConfig.FixedLayers.Back));
        confirmationPopup.ViewPressed += () => answer = true;
        confirmationPopup.BackPressed += () => answer = false;
        UIUtility.MoveUiIntoContainer(container, confirmationPopup);
        await confirmationPopup.WaitUntilLoaded(token);
        await App.Loop.Until(() => answer is not null || !confirmationPopup.IsOpen(), token);
        return answer == true;
    }

    /// <summary>What the player changed in the editor stays unsaved work. Clothes alone do not, since he still wears them in the fitting room.</summary>
    private void BackToLooks(CancellationToken token)
    {
        viewer.IsWantedAsItIs = false;
        ReturnPhone(token).Detach("The phone did not come back");
    }

    /// <summary>Brings the phone back. This continues even after the sequence has been cancelled.</summary>
    private async Task ReturnPhone(CancellationToken token)
    {
        Dispose();
        editor.AnimateOutLooksPicture();
        await App.Loop.Seconds(SecondsUntilPictureIsGone, token);
        editor.ShowPhone();
    }
}
