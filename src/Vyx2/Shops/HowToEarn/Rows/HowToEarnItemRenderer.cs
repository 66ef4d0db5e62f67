/*
 * Fills a row layout from a HowToEarnItem and loads its picture in the background. SetupComponents
 * measures the layout and wires the button once; RenderModel writes the texts, picks the currency
 * icon and starts a sprite load; ShowPicture reveals the picture when that load completes. The
 * loader is kept in a field so that the next render or the disposal can release it.
 */
using System.Numerics;
using Engine.Drawing;
using Vyx2.Core;
using Vyx2.MiniGames;
using Vyx2.Rooms;
using Zephra.Assets;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>A row that explains one way to earn something. Its button opens the matching feature.</summary>
public class HowToEarnItemRenderer : ItemListRendererBase
{
    private IAssetLoader<Sprite>? spriteLoader;
    /// <summary>
    /// Measured from the layout in SetupComponents, so CalculateSpace reports a height of 0 before
    /// that.
    /// </summary>
    private float height;

    protected HowToEarnItem Item => (HowToEarnItem)Model!;

    /// <summary>
    /// MiniGames loses its button while a mini game is being played, and the two features that
    /// replace the room need CanReplaceRoom. Subclasses can override the whole decision.
    /// </summary>
    protected virtual bool HasButton => Item.FeatureToOpen switch
    {
        OpenFeatureEventType.None => false,
        OpenFeatureEventType.MiniGames => !MiniGameHelper.IsPlayingAnyMiniGame(),
        OpenFeatureEventType.ClothShop or OpenFeatureEventType.ArtbookBrowser => RoomReplacement.CanReplaceRoom,
        _ => true,
    };

    public override string GetResourceId() => "how_to_earn_item_renderer";

    public override Vector2 CalculateSpace(bool isVertical, RectTransform panel) => new(panel.Width, height);

    public override void RenderModel()
    {
        GetComponentByName<ButtonUI>("Button")?.Visible = HasButton;
        GetComponentByName<TextUI>("Headline Text")?.SetLocalizeKey(Item.Header);
        GetComponentByName<TextUI>("Body Text")?.SetLocalizeKey(Item.Body);
        GetComponentByName<ImageUI>("glintcoin")?.Visible = Item.Category == CategoryType.GlintCoins;
        GetComponentByName<ImageUI>("fame")?.Visible = Item.Category == CategoryType.Fame;
        GetComponentByName<ImageUI>("diamonds")?.Visible = Item.Category == CategoryType.Diamonds;
        // Stays hidden until ShowPicture has a texture, so a second render does not show the
        // previous picture while the new one loads.
        GetComponentByName<ImageRawUI>("ImageRaw")?.Visible = false;
        spriteLoader?.Dispose();
        spriteLoader = Managers.AssetManager.LoadAssetAsync<Sprite>(Item.ImageURL);
        spriteLoader.Completed += ShowPicture;
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        height = RectTransform.Height;
        GetComponentByName<ButtonUI>("Button")?.Clicked += () => HowToEarnPopup.Instance?.GoToFeature(Item);
    }

    protected override void OnDisposed()
    {
        spriteLoader?.Dispose();
        base.OnDisposed();
    }

    private void ShowPicture(IAssetLoader<Sprite> loaded)
    {
        if (loaded.Result is not { } picture)
        {
            Report.Error($"Could not find image for HowToEarn renderer {loaded.ErrorMessage}");
        }
        else if (GetComponentByName<ImageRawUI>("ImageRaw") is { } image)
        {
            image.SetTexture(picture.Texture);
            image.Visible = true;
        }
    }
}
