using Engine.Drawing;
using Engine.UI;
using Zephra.Assets;
using Zephra.Creations;
using Zephra.Net;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>
/// Shows a creation: at first the picture that was saved with it, then what its renderer makes. The pictures of those that can
/// come next are loaded ahead, so that the player can leaf without waiting.
/// </summary>
internal sealed class PreviewPicture(ImageRawUI image, AspectFitter frame, UIBase spinner, TextUI trouble) : IDisposable
{
    private readonly UGCPreviewRendererFactory factory = new();
    private Dictionary<string, IAssetLoader<Texture>> saved = [];

    public event Action<IUGCPreviewRenderer>? RendererCreated;

    public IUGCPreviewRenderer? Renderer { get; private set; }

    public async Task Show(UgcInfo creation, IEnumerable<UgcInfo> next, CancellationToken token)
    {
        image.SetTexture(null);
        image.Visible = false;
        spinner.Visible = true;
        trouble.Visible = false;
        Renderer?.Dispose();
        var renderer = Renderer = factory.GetRenderer(creation.Type);
        RendererCreated?.Invoke(renderer);
        LoadSaved([creation, .. next]);

        Texture? made = null;
        if (SavedPictureOf(creation) is { } id)
        {
            saved[id].Completed += loader =>
            {
                if (made is null && !token.IsCancellationRequested)
                    ShowTexture(loader.Result);
            };
        }

        try
        {
            made = await renderer.GetTexture(creation.ToDownloadingInfo(), token);
            token.ThrowIfCancellationRequested();
            ShowTexture(made);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Report.Exception(e, "UGCPreview failed to LoadPreview");
        }

        if (made is null && (SavedPictureOf(creation) is not { } other || await saved[other] is null))
            await ExplainTrouble(creation, token);
    }

    public void Dispose()
    {
        Renderer?.Dispose();
        LoadSaved([]);
    }

    private static string? SavedPictureOf(UgcInfo creation) =>
        (creation.Resources.Find(resource => resource.Type == UGCViewer.PreviewIdentifier)
            ?? creation.Resources.Find(resource => resource.Type is UgcManager.SnapshotIdentifier or UgcManager.FullSnapshotIdentifier))?.Id;

    private void LoadSaved(IEnumerable<UgcInfo> wanted)
    {
        var former = saved;
        saved = wanted.Select(SavedPictureOf).OfType<string>().Distinct()
            .ToDictionary(id => id, id => former.GetValueOrDefault(id) ?? Managers.AssetManager.LoadUgcSnapshot(id));
        foreach (var (id, loader) in former)
        {
            if (!saved.ContainsKey(id))
                loader.Dispose();
        }
    }

    private void ShowTexture(Texture? texture)
    {
        if (texture is null || !image.IsAlive())
            return;

        image.SetTexture(texture);
        frame.Ratio = (float)texture.Width / texture.Height;
        (image.Visible, spinner.Visible) = (true, false);
    }

    /// <summary>A creation that is there and has no picture was damaged, by its maker or on its way.</summary>
    private async Task ExplainTrouble(UgcInfo creation, CancellationToken token)
    {
        var isThere = await Services.UgcService!.GetUgcInfoAsync(creation.Id!, token) is not null;
        token.ThrowIfCancellationRequested();
        trouble.SetLocalizeKey(isThere ? "VYX2_UGC_DAMAGED" : "VYX2_UGC_GONE");
        (trouble.Visible, spinner.Visible) = (true, false);
    }
}
