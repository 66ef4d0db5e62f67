using Zephra.Creations;
using Zephra.Net;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Changes the title and the privacy of a published creation, but not its content.</summary>
public abstract class UpdateUGCSequenceBase : PublishPopupSequence
{
    private UGCItemGraphData ugcItemModel = null!;

    /// <summary>The privacy that the form preselects instead of the current one, if the player has already said which one he wants.</summary>
    public string? SuggestedPrivacy { get; init; }

    protected override VIPGatingEventType DailyLimitVIPGatingEventType => VIPGatingEventType.UPDATE_LOOK_DAILY_LIMIT;

    protected override string? PublicTitle => ugcItemModel.PrivacyStatus == PrivacyStatusStrings.Public ? ugcItemModel.Title ?? "" : null;

    /// <summary>Ends when the creation has been changed or the player has cancelled. If the change fails, the player is told.</summary>
    public async Task Run(UGCItemGraphData ugcItemModel, CancellationToken token)
    {
        this.ugcItemModel = ugcItemModel;
        try
        {
            await AskAndSend(token);
        }
        catch (OperationCanceledException)
        {
            // Other code has closed the screen.
        }
        catch (ServiceException e)
        {
            Log.Warning($"A creation was not changed: {e.Message}");
            Dispose();
            NotSavedPopup.Open(e);
        }
        finally
        {
            Dispose();
        }
    }

    protected override string? GetUGCType() => ugcItemModel.Type;

    protected override string? GetPrivacy() => SuggestedPrivacy ?? ugcItemModel.PrivacyStatus;

    protected override string? GetTitle() => ugcItemModel.Title;

    private async Task AskAndSend(CancellationToken token)
    {
        var container = await OpenLayout(nameof(UIConfig.FixedLayers.Front), token);
        if (await AskForTitleAndPrivacy(container, token) is not var (title, privacy))
            return;

        await LoadSpinner(container, token);
        var changed = await Services.UgcService!.UpdateUgcAsync(ugcItemModel.Id!, ugcItemModel.Owner!, title, privacy, null, null, null, token);
        Dispose();
        UgcPublishedEvent.OnUgcPublished(changed);
    }
}
