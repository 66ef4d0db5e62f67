using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class TextItemRelation(ItemDescription itemDescription) : ArtbookItemRelation(itemDescription)
{
    /// <summary>The initial look of the text, as indexes into the text element's tables of fonts, styles and backgrounds.</summary>
    public (int Font, int Style, int Background) Look => (GameData?.Font ?? 0, GameData?.Style ?? 0, GameData?.Background ?? 0);

    public override IItemRelation Clone() => CopyTo(new TextItemRelation(Item));
}
