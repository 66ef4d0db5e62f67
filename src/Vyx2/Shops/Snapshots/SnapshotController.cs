using Engine.Drawing;
using Engine.UI;
using Vyx2.Assets;
using Zephra.Assets;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Shows the picture of an item on the raw image beside it. One picture serves all colours, which the material brings.</summary>
public sealed class SnapshotController : ZephraBehaviour
{
    private IAssetLoader<Texture>? loader;
    private IReadOnlyList<Color>? colors;
    private Material? itemMaterial;
    private bool needsUpdate = true;

    public event Action? SnapshotLoaded;

    public RawImage ImageRenderer => field ??= this.Get<RawImage>()!;

    public static IAssetLoader<Texture> Load(string assetKey) => Managers.AssetManager.LoadAssetBlind<Texture>(assetKey, ZephraFileExtensions.PNG);

    /// <summary>The object is hidden until the picture is there.</summary>
    public void LoadSnapshot(string assetKey, IReadOnlyList<Color>? itemColors)
    {
        SceneObject.SetActive(false);
        colors = itemColors;
        if (loader?.Key != assetKey || loader.Status == AssetLoaderStatus.Failed)
        {
            loader?.Dispose();
            loader = Load(assetKey);
        }

        loader.Completed -= OnImageLoaded;
        loader.Completed += OnImageLoaded;
    }

    /// <summary>Shows a thing as it is when it is new; one without a picture stays hidden.</summary>
    public void LoadSnapshot(IItemRelation item)
    {
        if (item.Item.AdditionalData?.ZephraData is { Snapshot: { } key } data)
            LoadSnapshot(Path.GetFileNameWithoutExtension(key), data.DefaultColors);
    }

    /// <summary>Does nothing unless the material was marked as outdated.</summary>
    public void UpdateSnapshotImages(Texture texture)
    {
        if (!needsUpdate)
            return;

        needsUpdate = false;
        itemMaterial?.Destroy();
        itemMaterial = TextureUtilities.GetColourableMaterial(texture);
        itemMaterial.SetTexture(Shaders.MainTexture, texture);
        ImageRenderer.Material = itemMaterial;
        ImageRenderer.Texture = texture;
        ImageRenderer.Enabled = true;
    }

    public void UpdateSnapshotColors(IReadOnlyList<Color>? itemColors, bool useMask) => itemMaterial?.SetLayers(itemColors, useMask);

    /// <summary>Begins with a new material, so that no layer keeps a former colour. A picture that is on its way gets the colours too.</summary>
    public void ForceUpdateColors(IReadOnlyList<Color>? itemColors)
    {
        colors = itemColors;
        NeedToUpdate();
        if (ImageRenderer.Texture.OrNull() is not { } texture)
            return;

        UpdateSnapshotImages(texture);
        UpdateSnapshotColors(itemColors, useMask: false);
    }

    public void NeedToUpdate() => needsUpdate = true;

    public void Reset()
    {
        NeedToUpdate();
        loader?.Completed -= OnImageLoaded;
        SceneObject.SetActive(false);
    }

    protected override void OnDisabled() => NeedToUpdate();

    protected override void Release()
    {
        itemMaterial?.Destroy();
        loader?.Dispose();
        base.Release();
    }

    private void OnImageLoaded(IAssetLoader<Texture> loaded)
    {
        if (loaded.Result is not { } texture)
        {
            Report.Error("A picture of a thing in the shop did not load: " + loaded.Key);
            return;
        }

        NeedToUpdate();
        UpdateSnapshotImages(texture);
        UpdateSnapshotColors(colors, useMask: true);
        SceneObject.SetActive(true);
        SnapshotLoaded?.Invoke();
    }
}
