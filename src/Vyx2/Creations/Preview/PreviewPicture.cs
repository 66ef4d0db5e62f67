using Engine.Drawing;
using Engine.UI;
using Zephra.Assets;
using Zephra.Creations;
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

    private IEnumerable<UgcInfo> next = [];

    /// <summary>The files that show; null until the service has said which ones are the newest.</summary>
    private List<ResourceGraphData>? shownFiles;

    public event Action<IUGCPreviewRenderer>? RendererCreated;

    public IUGCPreviewRenderer? Renderer { get; private set; }

    /// <summary>Shows a picture that was loaded ahead. <see cref="Update"/> does the rest.</summary>
    /// <param name="creation">What fills the screen from now on.</param>
    /// <param name="neighbours">What the player can leaf to.</param>
    public void Begin(UgcInfo creation, IEnumerable<UgcInfo> neighbours)
    {
        (next, shownFiles) = (neighbours, null);
        Clear(creation);
        ShowSaved(creation);
    }

    /// <summary>Lets the creation live, and begins again when it has other files than before.</summary>
    /// <param name="creation">The one that <see cref="Begin"/> got, as the service has described it just now.</param>
    /// <param name="hindrance">Why the service did not; null when it did.</param>
    /// <param name="token">Ends with the creation's time on the screen.</param>
    public async Task Update(UgcInfo creation, string? hindrance, CancellationToken token)
    {
        if (shownFiles == creation.Resources)
            return;

        if (shownFiles is not null)
            Clear(creation);
        LoadSaved([creation, .. next]);
        ShowSaved(creation);
        if (hindrance is null)
            await Make(creation, creation.Resources, token);
        else if (!await HasSaved(creation))
            Explain(hindrance);
    }

    public void Dispose()
    {
        Renderer?.Dispose();
        LoadSaved([]);
    }

    private static string? SavedPictureOf(UgcInfo creation) =>
        (creation.Resources.Find(resource => resource.Type == UGCViewer.PreviewIdentifier)
            ?? creation.Resources.Find(resource => resource.Type is UgcManager.SnapshotIdentifier or UgcManager.FullSnapshotIdentifier))?.Id;

    private void Clear(UgcInfo creation)
    {
        image.SetTexture(null);
        image.Visible = false;
        spinner.Visible = true;
        trouble.Visible = false;
        Renderer?.Dispose();
        Renderer = factory.GetRenderer(creation.Type);
        RendererCreated?.Invoke(Renderer);
    }

    private async Task Make(UgcInfo creation, List<ResourceGraphData> files, CancellationToken token)
    {
        shownFiles = files;
        try
        {
            var texture = await Renderer!.GetTexture(creation.ToDownloadingInfo(), token);
            token.ThrowIfCancellationRequested();
            if (files == shownFiles)
                ShowTexture(texture);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Report.Exception(e, "UGCPreview failed to LoadPreview");
        }

        // A creation that is there and has no picture was damaged, by its maker or on its way.
        if (!await HasSaved(creation) && files == shownFiles && !token.IsCancellationRequested)
            Explain("VYX2_UGC_DAMAGED");
    }

    private void ShowSaved(UgcInfo creation)
    {
        if (SavedPictureOf(creation) is not { } id || !saved.TryGetValue(id, out var picture))
            return;

        var renderer = Renderer;
        picture.Completed += loader =>
        {
            if (!image.Visible && renderer == Renderer)
                ShowTexture(loader.Result);
        };
    }

    private async Task<bool> HasSaved(UgcInfo creation) =>
        SavedPictureOf(creation) is { } id && saved.TryGetValue(id, out var picture) && await picture is not null;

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
        image.Visible = true;
        spinner.Visible = false;
        trouble.Visible = false;
    }

    /// <summary>Says nothing where there is a picture to look at.</summary>
    private void Explain(string key)
    {
        if (image.Visible)
            return;

        trouble.SetLocalizeKey(key);
        (trouble.Visible, spinner.Visible) = (true, false);
    }
}
