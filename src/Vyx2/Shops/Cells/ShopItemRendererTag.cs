using Zephra.Assets;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The ribbon of a cell that says "new", "rare" and the like.</summary>
public sealed class ShopItemRendererTag : View
{
    public const string TemplateAddressBottomTag = "vyx2_shop_item_renderer_tag";
    public const string TemplateAddressTopTag = "vyx2_shop_item_renderer_tag_top";

    [Authored]
    private TemplateLocalize Text { get; set; } = null!;

    [Authored]
    private ZephraImage Background { get; set; } = null!;

    [Authored]
    private ZephraImage Icon { get; set; } = null!;

    [Authored]
    private ShopItemRendererTagData[] Data { get; set; } = [];

    /// <summary>The tags by priority. If an item has several of them, the first one is shown.</summary>
    [Authored]
    private ShopItemRendererTagType[] TagTypes { get; set; } = Enum.GetValues<ShopItemRendererTagType>();

    public void SetTagFor(VYXItemRelation? item) => SetTag(Array.Find(TagTypes, type => item?.HasTagId($"{(int)type}") == true));

    /// <summary>Shows the ribbon for a tag, or hides the ribbon if no look is defined for that tag.</summary>
    public void SetTag(ShopItemRendererTagType type)
    {
        var look = Array.Find(Data, data => data.Type == type);
        SceneObject.SetActive(look is not null);
        if (look is null)
            return;

        Text.SetKeyAndFormat(look.LocalizeKey, look.LocalizeParams);
        Text.Text!.Text = EmojiSymbolTranslator.Instance.TranslateEmojiFromSentence(Text.Text.Text);
        StylerUtility.ApplyStyleToText(Text.Text, look.TextStyle?.Data);
        StylerUtility.ApplyStyleToImage(Background, look.BackgroundStyle?.Data);
        StylerUtility.ApplyStyleToImage(Icon, look.IconStyle?.Data);
        Icon.SceneObject.SetActive(look.IconStyle is not null);
    }
}
