using Engine.Drawing;
using Zephra.UI;

namespace Zephra.Creations;

/// <summary>A creation in a list. Data that the list did not bring is loaded when it is first asked for.</summary>
public class UGCItemListModel(UGCItemGraphData itemData) : IUpdatableModel
{
    /// <summary>For a creation whose snapshot and data are loaded already.</summary>
    public UGCItemListModel(PGCDownloadingInfoBase info, Texture? snapshot, byte[]? rawData)
        : this(new UGCItemGraphData { Id = info.Id })
    {
        Snapshot = snapshot;
        RawData = rawData;
        IsSnapshotLoaded = true;
    }

    public event Action? ModelUpdated;

    public UGCItemGraphData UGCItemData => itemData;

    public Texture? Snapshot { get; private set; }

    public byte[]? RawData { get; private set; }

    public PGCDownloadingInfoBase? Info { get; private set; }

    public bool IsLoading { get; private set; }

    public bool IsSnapshotLoaded { get; private set; }

    public bool RawDataLoaded { get; private set; }

    public bool InfoLoaded { get; private set; }

    public Task LoadInfo(CancellationToken token) =>
        Load(() => InfoLoaded, async () => InfoLoaded = (Info = await UgcManager.GetUgcInfo(itemData.Id!, token)) is not null, token);

    public Task LoadSnapshot(CancellationToken token) =>
        Load(() => IsSnapshotLoaded, async () => (Snapshot, IsSnapshotLoaded) = (await UgcManager.GetUgcSnapshot(itemData, token), true), CancellationToken.None);

    /// <param name="onLoaded">Called after a load; not called if the data was loaded before.</param>
    public async Task LoadRawData(Action? onLoaded = null)
    {
        if (await Load(() => RawDataLoaded, async () => RawDataLoaded = (RawData = await UgcManager.GetUgcRawData(itemData)) is not null, CancellationToken.None))
            onLoaded?.Invoke();
    }

    private async Task<bool> Load(Func<bool> isLoaded, Func<Task> fetch, CancellationToken endsWait)
    {
        while (IsLoading)
            await App.Loop.NextFrame(endsWait);
        if (isLoaded())
            return false;

        IsLoading = true;
        try
        {
            await fetch();
            if (!isLoaded())
                return false;

            ModelUpdated?.Invoke();
            return true;
        }
        finally
        {
            IsLoading = false;
        }
    }
}
