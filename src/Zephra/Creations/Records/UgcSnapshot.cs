using Engine.Drawing;
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Creations;

/// <summary>Shows the picture of a creation.</summary>
public sealed class UgcSnapshot : SnapshotBase
{
    private object? shown;
    private string? resourceId;

    public void Show(PGCDownloadingInfoBase ugcInfo) =>
        Show(ugcInfo, ugcInfo.ResourceUris?.FirstOrDefault(resource => resource.Type == "snapshot")?.Id);

    public void Show(UgcInfo ugcGraphData) =>
        Show(ugcGraphData, ugcGraphData.Resources.Find(resource => resource.Type is "snapshot" or "full")?.Id);

    /// <summary>Tints the picture, as for a creation that was deleted.</summary>
    public void SetImageColor(Color color)
    {
        if (Image.IsAlive())
            Image.Color = color;
    }

    public override void Clear()
    {
        shown = null;
        base.Clear();
    }

    /// <summary>Tells the template's fitter the picture's proportions, so that the picture can cover its whole area undistorted.</summary>
    protected override void SetTexture(Texture? texture)
    {
        base.SetTexture(texture);
        if (texture is not null && Fitter.IsAlive())
            Fitter.Ratio = (float)texture.Width / texture.Height;
    }

    protected override IAssetLoader<Texture>? StartLoad() =>
        string.IsNullOrEmpty(resourceId) ? null : Managers.AssetManager.LoadUgcSnapshot(resourceId);

    protected override void ReportFailure(string errorMessage) =>
        Report.Error("Failed to load Ugc snapshot", $"Ugc snapshot error: '{errorMessage}'");

    private void Show(object creation, string? id)
    {
        if (creation == shown && id == resourceId)
            return;

        (shown, resourceId) = (creation, id);
        LoadSnapshot();
    }
}
