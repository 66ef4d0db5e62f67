using Vyx2.Shops;
using Vyx2.UI;
using Zephra.Account;
using Zephra.Creations;
using Zephra.Net;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Changes the title of a creation and who may see it, and leaves its content alone.</summary>
public abstract class UpdateUGCSequenceBase : IDisposable
{
    private UGCItemGraphData ugcItemModel = null!;
    private UILoadable? containerLayout;
    private UILoadable? spinner;
    private PublishUgcPopup? publishPopup;

    protected virtual string PopupTitleKey => "VYX2_UGC_LOOKS_HEADER_SAVE";

    protected virtual string PopupDescriptionKey => "VYX2_UGC_LOOKS_PUBLISH_TEXTFIELD";

    protected virtual string PreRegistrationKey => "VYX2_PREREGISTRATION_LOOKS";

    protected virtual string QuillfenLocationKey => "looks_editor";

    protected virtual string DailyLimitsLastText => "VYX2_UGC_DAILYLIMIT_LASTTEXT";

    protected virtual string DailyLimitsFirstText => "VYX2_UGC_DAILYLIMIT_LOOKS_FIRSTTEXT";

    protected virtual string DailyLimitsSecondText => "VYX2_UGC_DAILYLIMIT_LOOKS_SECONDTEXT";

    protected virtual VIPGatingEventType DailyLimitVIPGatingEventType => VIPGatingEventType.UPDATE_LOOK_DAILY_LIMIT;

    /// <summary>Ends when the creation is changed or stays as it was; the player has been told then.</summary>
    public async Task Run(UGCItemGraphData ugcItemModel, CancellationToken token)
    {
        this.ugcItemModel = ugcItemModel;
        try
        {
            await AskAndSend(token);
        }
        catch (OperationCanceledException)
        {
            // The screen was closed from elsewhere.
        }
        catch (ServiceException e)
        {
            Log.Warning($"A creation was not changed: {e.Message}");
            Dispose();
            ReportFailure();
        }
        finally
        {
            Dispose();
        }
    }

    public virtual void Dispose()
    {
        UIUtility.Close(ref publishPopup);
        UIUtility.Close(ref spinner);
        UIUtility.Close(ref containerLayout);
        GC.SuppressFinalize(this);
    }

    private static void ReportFailure() =>
        GenericPopupHelper.ShowPopup("VYXMOBILE_ERROR", "SORRY_SOMETHING_WENT_WRONG", "OK", closeClickOutside: false, PersistentState.NOT_PERSISTANT);

    private async Task AskAndSend(CancellationToken token)
    {
        containerLayout = await Managers.UIManager
            .OpenByResourceId<UILoadable>(null, BasePublishUgcSequence.ContainerLayout, nameof(UIConfig.FixedLayers.Front))
            .WaitUntilLoaded(token);
        var container = containerLayout.GetComponentById<ContainerUI>(BasePublishUgcSequence.PopupContainerId)!;
        await LoadSpinner(container, token);
        var limits = await Services.UgcService!.GetDailyLimitsAsync(DataModels.Get<UserSession>().Profile!.Id!, ugcItemModel.Type!, token)
            ?? throw new ServiceException("The store did not say how much may be published today.");
        await LoadPublishPopup(container, limits, token);
        UIUtility.Close(ref spinner);

        var (title, privacy, isConfirmed) = await WaitForPublishPopup(publishPopup!, token);
        UIUtility.Close(ref publishPopup);
        if (!isConfirmed)
            return;

        await LoadSpinner(container, token);
        if (await RegistrationNeeded(privacy, token))
            return;

        var changed = await new UpdateUGCRequest(ugcItemModel.Id!, ugcItemModel.Owner!, title, privacy).Send(token)
            ?? throw new ServiceException("The store did not say what it has changed.");
        Dispose();
        UgcPublishedEvent.OnUgcPublished(changed);
    }

    private async Task LoadSpinner(ContainerUI container, CancellationToken token)
    {
        spinner = Managers.UIManager.OpenByResourceId<UILoadable>(null, "spinner_screen", nameof(UIConfig.FixedLayers.Back));
        UIUtility.MoveUiIntoContainer(container, spinner);
        await spinner.WaitUntilLoaded(token);
    }

    private async Task LoadPublishPopup(ContainerUI container, UGCDailyLimitsData limits, CancellationToken token)
    {
        var parameters = PublishUgcPopup.CreateParameters(
            PopupTitleKey, PopupDescriptionKey, ugcItemModel.Title, ugcItemModel.PrivacyStatus, WithinDailyLimits(limits), "", GenerateLimitsText(limits), OnDailyLimitsReached);
        publishPopup = Managers.UIManager.Open<PublishUgcPopup>(nameof(UIConfig.FixedLayers.Back), parameters: parameters);
        UIUtility.MoveUiIntoContainer(container, publishPopup);
        await publishPopup.WaitUntilLoaded(token);
    }

    private static async Task<(string? Title, string? Privacy, bool IsConfirmed)> WaitForPublishPopup(PublishUgcPopup popup, CancellationToken token)
    {
        (string? Title, string? Privacy, bool IsConfirmed)? answer = null;
        popup.OnPublishPressed += (title, privacy) => answer = (title, privacy, true);
        popup.OnCancelPressed += () => answer = (null, null, false);
        await App.Loop.Until(() => answer is not null || !popup.IsOpen(), token);
        return answer ?? default;
    }

    private async Task<bool> RegistrationNeeded(string? privacy, CancellationToken token)
    {
        if (privacy != PrivacyStatusStrings.Public || !await PublicCreations.NeedRegistration(token))
            return false;

        PublicCreations.OfferRegistration(QuillfenLocationKey, PreRegistrationKey);
        return true;
    }

    private bool UpdatingPublicUGC() => ugcItemModel.PrivacyStatus == PrivacyStatusStrings.Public;

    private bool WithinDailyLimits(UGCDailyLimitsData limits) => UpdatingPublicUGC() || !limits.IsReached;

    private string? GenerateLimitsText(UGCDailyLimitsData limits) =>
        UpdatingPublicUGC() ? null : DailyLimits.Describe(limits, DailyLimitsFirstText, DailyLimitsSecondText, DailyLimitsLastText);

    private void OnDailyLimitsReached() => EventBus.Instance.Publish(new VIPGatingEvent(DailyLimitVIPGatingEventType));
}
