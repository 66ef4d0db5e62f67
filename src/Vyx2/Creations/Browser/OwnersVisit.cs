/*
 * Loads a creation's document, looks for items that its owner has given away, and then opens the
 * editor or the privacy form. If such items are found, Run offers only the editor, even when a
 * privacy change was asked for. HasItemsBeenGiftedAway has to come before ChangePrivacy, because
 * it also fills the duration that ChangePrivacy tests. The button is disabled meanwhile, so that
 * one press starts one visit.
 */
using Engine.UI;
using Vyx2.Account;
using Vyx2.Analytics;
using Zephra.Creations;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Lets an owner edit a creation or change its privacy. Items in it that he has given away since must be removed first.</summary>
internal sealed class OwnersVisit(PGCDownloadingInfoBase ugcInfo, UGCItemGraphData ugcItemModel)
{
    /// <summary>The privacy that the form preselects instead of the current one.</summary>
    public string? SuggestedPrivacy { get; init; }

    /// <summary>The movie's length in seconds, from its document, because the store's record only has a rounded value.</summary>
    private float duration;

    private static int MinimumMovieLength => ConfigProvider.Instance.MovieConfig.MinimumMovieLength;

    public async Task Run(bool changesPrivacyOnly, Button button, CancellationToken token)
    {
        button.IsInteractable = false;
        try
        {
            if (await HasItemsBeenGiftedAway(token))
                await OfferEditor(token);
            else if (changesPrivacyOnly)
                await ChangePrivacy();
            else
                OpenEditor();
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            // Shown for failures but not for a cancellation. The exception is thrown on, so the
            // caller hears of it as well.
            GenericPopupHelper.ShowPopup("VYXMOBILE_ERROR", "SORRY_SOMETHING_WENT_WRONG", "OK", closeClickOutside: true, PersistentState.NOT_PERSISTANT);
            throw;
        }
        finally
        {
            // The button may have been destroyed while the visit was waiting.
            button.OrNull()?.IsInteractable = true;
        }
    }

    private async Task<bool> HasItemsBeenGiftedAway(CancellationToken token)
    {
        var record = await UgcManager.GetUgcGenericBinary(ugcInfo, token);
        // A missing record is read as empty content. A document that comes back null becomes an
        // exception, which Run shows as a popup.
        var document = SerializationUtility.Deserialize<UGCModel>(record?.Content ?? []) ?? throw new ServiceException($"The creation {ugcInfo.Id} did not come.");
        // Clips of 2.5 and 4 seconds give 6.5. Anything but a movie, or a movie without clips,
        // gives 0.
        duration = (document as MovieModel)?.Clips?.Sum(clip => clip.Duration) ?? 0f;
        var gone = await GiftedItemsInUGCsUtility.GetInventoryIDsOfItemsThatHaveBeenGiftedAway(document, Current.Profile?.Id, token);
        return gone.Count > 0;
    }

    private async Task OfferEditor(CancellationToken token)
    {
        // Only a clear yes opens the editor; after any other answer the creation is left as it is.
        if (await GenericPopupBuilder.Create().WithHeader("VYX2_GIFTS_REMOVED_ITEMS_HEADER").WithBody("VYX2_GIFTS_REMOVED_ITEMS").Ask("VYX2_CONTINUE", "VYX2_CANCEL", token) == true)
            OpenEditor();
    }

    private void OpenEditor()
    {
        ReportEdit();
        UGCManager.Instance.OpenEditor(ugcInfo);
    }

    private async Task ChangePrivacy()
    {
        // Tested before a form is created. A movie of exactly the minimum length passes.
        if (ugcItemModel.Type == UGCTypeStrings.Movies && duration < MinimumMovieLength)
        {
            await PublishMovieSequence.TellThatItIsTooShort(duration, MinimumMovieLength);
            return;
        }

        using var sequence = CreationKinds.Find(ugcItemModel.Type)?.Studio?.CreateUpdate(SuggestedPrivacy);
        // Does not use the token given to Run, so cancelling the visit does not interrupt a
        // privacy change that has begun.
        if (sequence is not null)
            await sequence.Run(ugcItemModel, CancellationToken.None);
        ReportEdit();
    }

    private void ReportEdit() =>
        QuillfenEntityActionHandler.CreateEvent(ugcInfo.Type, "edit", entitySub2: ugcInfo.Id, actionSub1: "open", context: MovieContext.Of(ugcItemModel));
}
