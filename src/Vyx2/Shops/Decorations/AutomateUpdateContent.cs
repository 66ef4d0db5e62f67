/*
 * Dresses one decoration when it starts. SetUp finds a diamond item or a texture name, LoadTexture
 * requests the texture, and OnTextureLoaded puts it on the mesh or, for an item, on a new instance
 * of the template. A failed load goes to FallBack, which may start one more load. One loader is
 * held at a time, and it is given up when the component is released.
 */
using Engine.Drawing;
using Zephra.Assets;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Puts the texture of the current weekly theme or campaign on a decoration's mesh. If there is none, the mesh stays as it is.</summary>
public sealed class AutomateUpdateContent : ZephraBehaviour
{
    private IAssetLoader<Texture>? assetLoader;
    /// <summary>
    /// Stays null for decorations that are not items. OnTextureLoaded uses this to choose between
    /// the mesh and the template.
    /// </summary>
    private ZephraItemRelation? item;

    public AutomateContentType CurrentContentType { get; set; }

    /// <summary>The template that shows an item of the diamond shop. Other decorations do not need it.</summary>
    public Template? DiamondItemRenderer { get; set; }

    private MeshRenderer? Mesh => this.Get<MeshRenderer>();

    protected override void OnStart() => SetUp(Lifetime).Detach("A decoration keeps its old look");

    protected override void Release()
    {
        StopLoading();
        base.Release();
    }

    private async Task SetUp(CancellationToken ct)
    {
        // Turns the content type into a number that starts at 1: DiamondItem3 is 13, and 13 - 11 +
        // 1 gives 3.
        if (CurrentContentType >= AutomateContentType.DiamondItem1)
            item = await DecorationNames.FindDiamondItem(CurrentContentType - AutomateContentType.DiamondItem1 + 1, ct);
        // If no item was found for an item type, Find returns null for it too, and nothing is
        // loaded.
        var name = item is null ? await DecorationNames.Find(CurrentContentType, ct) : item.Snapshot;
        if (!string.IsNullOrEmpty(name))
            LoadTexture(name);
        else if (CurrentContentType == AutomateContentType.ThemeStoreLogo)
            Mesh?.Enabled = false;
    }

    private void LoadTexture(string assetKey)
    {
        StopLoading();
        assetLoader = Managers.AssetManager.LoadAssetBlind<Texture>(assetKey, ZephraFileExtensions.PNG);
        assetLoader.Completed += OnTextureLoaded;
    }

    private void StopLoading()
    {
        // Unsubscribes before disposing, so that a replaced load can no longer change the
        // decoration.
        assetLoader?.Completed -= OnTextureLoaded;
        assetLoader?.Dispose();
    }

    private void OnTextureLoaded(IAssetLoader<Texture> loaded)
    {
        if (loaded.Result is not { } texture)
            FallBack(loaded);
        else if (item is null)
            Mesh?.Material.SetTexture(Shaders.MainTexture, texture);
        else
            DiamondItemRenderer?.Instantiate(Transform).Get<ShowContentItemInWorldRenderer>()?.ShowImage(texture, item.DefaultColors);
    }

    private void FallBack(IAssetLoader<Texture> failed)
    {
        Report.Error("Loading Automate Update Content asset failed! Perform Fallback. Error message: " + failed.ErrorMessage);
        // A logo without a texture is hidden, while a store front tries the fallback theme. The
        // check of the key ends the chain if the fallback theme itself fails, which would
        // otherwise be requested again and again.
        if (CurrentContentType == AutomateContentType.ThemeStoreLogo)
            Mesh?.Enabled = false;
        else if (CurrentContentType == AutomateContentType.ThemeStoreFront && failed.Key != AutomateUpdateContentConstants.FallbackThemeKey)
            LoadTexture(AutomateUpdateContentConstants.FallbackThemeKey);
    }
}
