using Engine.Drawing;
using Engine.UI;
using Zephra.Assets;
using Zephra.Creations;
using Zephra.Net;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>
/// Shows the picture that was saved with a creation, and then the live one from its renderer. Saved pictures of its neighbours in the list are loaded
/// in advance.
/// </summary>
internal sealed class PreviewPicture(ImageRawUI image, AspectFitter frame, UIBase spinner, TextUI trouble) : IDisposable
{
    private readonly UGCPreviewRendererFactory factory = new();
    private Dictionary<string, IAssetLoader<Texture>> saved = [];

    private IEnumerable<UgcInfo> next = [];

    /// <summary>The creation's files that are shown; null until the service has said which ones are the newest.</summary>
    private List<ResourceGraphData>? shownFiles;

    public event Action<IUGCPreviewRenderer>? RendererCreated;

    public IUGCPreviewRenderer? Renderer { get; private set; }

    /// <summary>Shows the saved picture if it has already loaded. Call <see cref="Update"/> afterwards.</summary>
    /// <param name="creation">The creation to show.</param>
    /// <param name="neighbours">The creations to which the player can go from here.</param>
    public void Begin(UgcInfo creation, IEnumerable<UgcInfo> neighbours)
    {
        (next, shownFiles) = (neighbours, null);
        Clear(creation);
        ShowSaved(creation);
    }

    /// <summary>Shows the creation live, and again whenever its files have changed.</summary>
    /// <param name="creation">The creation that was passed to <see cref="Begin"/>, with the newest data from the service.</param>
    /// <param name="hindrance">The key of a text that says why there is no new data; null if there is.</param>
    /// <param name="token">Cancelled when another creation is shown.</param>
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
        if (await TryMake(creation, files, token))
            return;

        // The line may have broken meanwhile. Only what fails again although the store answers is damaged.
        await Retry.UntilAnswered(new GetUGCRequest(creation.Resources.FirstOrDefault()?.Id), token);
        if (files != shownFiles || token.IsCancellationRequested)
            return;

        if (!image.Visible)
            LoadSaved([]);
        Clear(creation);
        LoadSaved([creation, .. next]);
        ShowSaved(creation);
        if (!await TryMake(creation, files, token) && !await HasSaved(creation))
            Explain("VYX2_UGC_DAMAGED");
    }

    /// <summary>Gives false if the creation should be shown but did not come, or has no picture at all.</summary>
    private async Task<bool> TryMake(UgcInfo creation, List<ResourceGraphData> files, CancellationToken token)
    {
        try
        {
            var texture = await Renderer!.GetTexture(creation.ToDownloadingInfo(), token);
            token.ThrowIfCancellationRequested();
            if (files == shownFiles)
                ShowTexture(texture);
        }
        catch (ServiceException e)
        {
            Log.Warning($"A creation cannot be shown live yet: {e.Message}");
            return files != shownFiles;
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Report.Exception(e, "A creation cannot be shown live");
        }

        return image.Visible || await HasSaved(creation) || files != shownFiles || token.IsCancellationRequested;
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

    /// <summary>Shows an explanation, unless there is a picture.</summary>
    private void Explain(string key)
    {
        if (image.Visible)
            return;

        trouble.SetLocalizeKey(key);
        trouble.Visible = true;
        spinner.Visible = false;
    }
}
