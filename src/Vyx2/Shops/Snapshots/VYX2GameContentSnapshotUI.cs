/*
 * Loads pictures of items and creations by key, shows a spinner meanwhile, and passes colours to
 * the SnapshotController that Generate adds to the image's object. ShowColourableTexture and
 * ShowCreation start a load in the background; its result, the fallback or a texture passed in
 * directly ends in ShowTexture. The field currentAssetKey prevents a second load of the same
 * picture, and colors holds the colours until the texture arrives. Generate has to run before
 * pictures or colours are shown.
 */
using Engine.Drawing;
using Engine.UI;
using Zephra.Creations;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Shows the picture of an item in the item's colours.</summary>
[UIBaseSetup(Element = TypeName, Owner = "VYX2")]
public sealed class VYX2GameContentSnapshotUI : GameContentSnapshotUI
{
    private const string SpinnerStyle = "06099275-03da-4be4-9700-8f030a66337a";
    private const string MissingContent = "missing_content";

    private SnapshotController snapshotController = null!;
    private IReadOnlyList<Color>? colors;
    private string currentAssetKey = "";

    public override void Generate()
    {
        // A second call would add another SnapshotController to the same object.
        if (snapshotController is not null)
            return;

        base.Generate();
        snapshotController = Image.SceneObject.AddComponent<SnapshotController>();
        Spinner.SetStyle(Managers.StyleManager.GetStyle(SpinnerStyle, this));
    }

    public override void Show(IContentWithSnapshot content) => ShowColourableTexture(content.SnapshotKey(), (content as IContentWithColors)?.Colors);

    /// <summary>Shows the picture in the given colours. If it is shown already, only the colours change.</summary>
    public void ShowColourableTexture(string assetKey, IReadOnlyList<Color>? itemColors, bool useMask = true, bool forceReload = false)
    {
        if (assetKey == currentAssetKey && !forceReload)
        {
            UpdateMaterial(itemColors, useMask);
            return;
        }

        // Clean resets the key and the colours, so both are set after it. ShowTexture reads the
        // colours once the load has finished.
        Clean();
        currentAssetKey = assetKey;
        colors = itemColors;
        Spinner.Visible = true;
        Load(assetKey).Detach("An item has no picture");
    }

    public void ShowMainTexture(string assetKey) => ShowColourableTexture(assetKey, itemColors: null);

    /// <summary>Shows the picture of a creation made by a player.</summary>
    public void ShowCreation(string snapshotId)
    {
        if (snapshotId == currentAssetKey)
            return;

        Clean();
        currentAssetKey = snapshotId;
        Spinner.Visible = true;
        LoadCreation(snapshotId).Detach("A creation has no picture");
    }

    public void LoadFallBack() => LoadMissingContent().Detach("An item has no picture");

    public override void SetFromSprite(Sprite? content) => ShowTexture(content?.Texture);

    /// <summary>
    /// Clean forgets the key and the colours, so the last item's colours are not applied to this
    /// texture; OnTextureUpdated keeps both.
    /// </summary>
    public void SetFromTexture(Texture texture)
    {
        Clean();
        ShowTexture(texture);
    }

    public void UpdateMaterial(IReadOnlyList<Color>? itemColors, bool useMask = true)
    {
        // Kept for ShowTexture as well, so that colours which change during a load are applied
        // when the picture arrives.
        colors = itemColors;
        snapshotController.ForceUpdateColors(itemColors);
    }

    public void OnColorChanged(IReadOnlyList<Color>? itemColors, bool useMask = true) => UpdateMaterial(itemColors, useMask);

    public void OnTextureUpdated(Texture texture) => ShowTexture(texture);

    /// <summary>
    /// For example, 200 by 100 gives 2. ShowTexture sets the ratio back to 1, so this has to be
    /// called after it.
    /// </summary>
    public void SetAspectRatio(float width, float height) => Fitter.Ratio = width / height;

    /// <summary>Gives the masks around the picture the material that is needed to clip colourable pictures.</summary>
    public void SetRecMaskMaterial()
    {
        foreach (var mask in (Component?[])[this.GetInParents<RectMask>(), this.GetInParents<Mask>()])
        {
            // Skips a mask that was not found or that has no Image beside it.
            if (mask?.Get<Image>() is { } image)
                (image.Color, image.Material) = (Color.Black, new Material("VYX/ColourableMask"));
        }
    }

    public override void Clean()
    {
        (currentAssetKey, colors) = ("", null);
        base.Clean();
    }

    private async Task Load(string assetKey)
    {
        if (await Picture.Load(SnapshotController.Load(assetKey)) is { } texture)
            ShowTexture(texture);
        else
            await LoadMissingContent();
    }

    private async Task LoadCreation(string snapshotId)
    {
        if (await Picture.Load(Managers.AssetManager.LoadUgcSnapshot(snapshotId)) is { } texture)
        {
            ShowTexture(texture);
            // Comes after ShowTexture, which would overwrite a ratio set earlier.
            FitInContainer();
        }
        else
        {
            await LoadMissingContent();
        }
    }

    private async Task LoadMissingContent() => SetFromSprite(await Picture.Load(Managers.AssetManager.LoadAssetAsync<Sprite>(MissingContent)));

    private void ShowTexture(Texture? texture)
    {
        // Hidden even for null, so that the spinner also stops when the missing-content sprite
        // does not load.
        Spinner.Visible = false;
        if (texture is null)
            return;

        Image.Texture = texture;
        Image.UVArea = new Rect(0f, 0f, 1f, 1f);
        Fitter.Ratio = 1f;
        snapshotController.ForceUpdateColors(colors);
    }
}
