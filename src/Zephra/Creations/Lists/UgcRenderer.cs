using System.Numerics;
using Zephra.UI;

namespace Zephra.Creations;

/// <summary>A tile that shows a creation, and has its snapshot loaded.</summary>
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

    /// <summary>What a fast scroll only passes is not downloaded.</summary>
    private async Task LoadSnapshotIfStillShown(UGCItemListModel creation)
    {
        await App.Loop.NextFrame(Lifetime);
        if (IsActiveAndEnabled && creation == UgcModel)
            await creation.LoadSnapshot(CancellationToken.None);
    }
}
