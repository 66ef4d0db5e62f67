using Engine.Drawing;
using Zephra.Assets;
using Zephra.Creations;
using Zephra.UI;

namespace Zephra.Shops;

/// <summary>Shows the picture of an item that is part of the game's own content, such as those in the shops.</summary>
[UIBaseSetup(Element = TypeName, Owner = ZephraElement)]
public class GameContentSnapshotUI : BaseSnapshotUI
{
    public const string TypeName = "game-content-snapshot";

    public override string GetTypeName() => TypeName;

    public virtual void Show(IContentWithSnapshot content) => Show(content.SnapshotKey());

    public async void Show(string assetKey)
    {
        Clean();
        Spinner.Visible = true;
        try
        {
            SetFromSprite(await Picture.Load(Managers.AssetManager.LoadAssetBlind<Sprite>(assetKey, ZephraFileExtensions.PNG)) ?? await LoadFallback());
        }
        catch (OperationCanceledException)
        {
            // Cancelled because another picture is to be shown.
        }
    }

    public virtual void SetFromSprite(Sprite? content)
    {
        Spinner.Visible = false;
        if (content is not null)
            Picture.SetSprite(content);
    }

    private async Task<Sprite?> LoadFallback()
    {
        var loader = Managers.AssetManager.LoadAssetAsync<Sprite>(ContentSnapshotUI.MissingContent);
        var sprite = await Picture.Load(loader);
        if (sprite is null)
            Report.Error("[GameContentSnapshotUI] Failed to load fallback sprite: " + loader.ErrorMessage);
        return sprite;
    }
}
