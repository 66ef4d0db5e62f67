using Engine.Drawing;
using Engine.UI;
using Vyx2.Assets;
using Zephra.Assets;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Shows an item's picture on the raw image of the same object. One picture serves all colours; the material applies them.</summary>
public sealed class SnapshotController : ZephraBehaviour
{
    private IAssetLoader<Texture>? loader;
    private IReadOnlyList<Color>? colors;
    private Material? itemMaterial;
    private bool needsUpdate = true;

    public event Action? SnapshotLoaded;

    public RawImage ImageRenderer => field ??= this.Get<RawImage>()!;

    public static IAssetLoader<Texture> Load(string assetKey) => Managers.AssetManager.LoadAssetBlind<Texture>(assetKey, ZephraFileExtensions.PNG);

    /// <summary>Loads the picture and shows it in the given colours. The object is hidden until the picture has loaded.</summary>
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

    /// <summary>Shows the item in its default colours. An item without a picture stays hidden.</summary>
    public void LoadSnapshot(IItemRelation item)
    {
        if (item.Item.AdditionalData?.ZephraData is { Snapshot: { } key } data)
            LoadSnapshot(Path.GetFileNameWithoutExtension(key), data.DefaultColors);
    }

    /// <summary>Creates a material for the texture. Does nothing unless <see cref="NeedToUpdate"/> was called before.</summary>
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

    /// <summary>Applies the colours to a new material, so that no layer keeps an old one. A picture still loading gets them later.</summary>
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
