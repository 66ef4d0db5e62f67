using System.Numerics;
using Zephra.UI;

namespace Zephra.Creations;

/// <summary>A tile that shows a creation and loads its snapshot.</summary>
public abstract class UgcRenderer : ItemListRendererBase
{
    public UGCItemListModel? UgcModel { get; protected set; }

    public override void RenderModel()
    {
        if (Model is not UGCItemListModel creation)
            return;

        UgcModel = creation;
        OnSetModel();
        if (!creation.IsSnapshotLoaded)
            LoadSnapshotIfStillShown(creation).Detach("A creation's snapshot could not be loaded");
    }

    public override Vector2 CalculateSpace(bool isVertical, RectTransform panel) =>
        isVertical ? new(panel.Width, GetRendererRatio() * panel.Width) : new(GetRendererRatio() * panel.Height, panel.Height);

    public string GetSnapshotBase64() => Convert.ToBase64String(UgcModel!.Snapshot!.EncodePng());

    public string? GetUgcModelId() => UgcModel!.UGCItemData.Id;

    protected abstract void OnSetModel();

    protected virtual float GetRendererRatio() => 1f;

    /// <summary>Waits for a frame, so that a fast scroll does not download the snapshots of tiles that it only passes.</summary>
    private async Task LoadSnapshotIfStillShown(UGCItemListModel creation)
    {
        await App.Loop.NextFrame(Lifetime);
        if (IsActiveAndEnabled && creation == UgcModel)
            await creation.LoadSnapshot(CancellationToken.None);
    }
}
