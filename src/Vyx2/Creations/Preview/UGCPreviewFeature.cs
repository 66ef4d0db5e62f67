using Vyx2.Account;
using Vyx2.Core;
using Vyx2.Rooms;
using Zephra.Creations;
using Zephra.Net;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Opens a creation in the preview. The player is disconnected from his room meanwhile, but the room stays loaded.</summary>
[RegisteredFeature(FeatureType.UGCPreview, IsSingleton = true)]
public sealed class UGCPreviewFeature : IFeature<UGCPreviewPayload>, IChatroomOverlayFeature
{
    private CancellationTokenSource? fetch;

    public event Action<IFeature>? Closed;

    public UGCPreview? UGCPreviewUI { get; private set; }

    public bool RequiresCameraClearing => true;

    public bool RequresUISwitch => false;

    public bool CausesDisconnect => true;

    public void Open() => throw new NotSupportedException("A creation has to be named.");

    public void Open(UGCPreviewPayload parameter)
    {
        if (parameter.CurrentUgcModel is { } creation)
        {
            OpenPreview(UGCPreview.CreateParametersObject(creation, parameter.UgcModels, parameter.LoadMore));
            return;
        }

        // The creation was not opened from a browser, so leaving its editor must not lead to the browser that was open earlier.
        UGCBrowserManager.Instance.ClearHistory();
        FetchAndOpen(parameter.UgcId ?? "", (fetch = new CancellationTokenSource()).Token).Detach("UGCPreviewFeature failed to open");
    }

    public void OpenPreview(Dictionary<string, object?> parameters)
    {
        UGCPreviewUI = Managers.UIManager.Open<UGCPreview>(nameof(UIConfig.FixedLayers.Back), parameters: parameters);
        UGCPreviewUI.Closed += _ => ReportClosed();
    }

    /// <summary>Closes the preview, or cancels its opening.</summary>
    public void Close()
    {
        if (UGCPreviewUI is { } open)
            open.Close();
        else
            ReportClosed();
    }

    /// <summary>Loads a creation's record. If it cannot be shown, the player is told why, and null is returned.</summary>
    internal static async Task<UgcInfo?> Fetch(string ugcId, CancellationToken token)
    {
        var trouble = UGCPreview.GoneKey;
        try
        {
            var record = await UgcManager.GetUGCEdge(ugcId, token);
            var isOthersSecret = record.PrivacyStatus == PrivacyStatusStrings.Private && record.Owner != Current.Profile?.Id;
            if (!isOthersSecret && CreationKinds.Find(record.Type)?.Studio is not null)
                return UgcRecords.Take(record);
        }
        catch (ServiceException e) when (e is not ServiceNotFoundException)
        {
            trouble = UGCPreview.UnreachableKey;
        }
        catch (ServiceNotFoundException)
        {
            // The author has deleted or hidden the creation.
        }

        GenericPopupHelper.ShowPopup("ZEP_ERROR_TITLE", trouble, "OK", closeClickOutside: true, PersistentState.NOT_PERSISTANT);
        return null;
    }

    private async Task FetchAndOpen(string ugcId, CancellationToken token)
    {
        var creation = await Fetch(ugcId, token);
        if (creation is null)
            ReportClosed();
        else
            OpenPreview(UGCPreview.CreateParametersObject(creation, null));
    }

    private void ReportClosed()
    {
        fetch?.Cancel();
        (fetch, UGCPreviewUI) = (null, null);
        var receivers = Closed;
        Closed = null;
        receivers?.Invoke(this);
    }
}
