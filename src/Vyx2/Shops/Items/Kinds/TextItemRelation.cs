using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class TextItemRelation(ItemDescription itemDescription) : ArtbookItemRelation(itemDescription)
{
    /// <summary>How the text is written at first, as places in the tables of its element.</summary>
    public (int Font, int Style, int Background) Look => (GameData?.Font ?? 0, GameData?.Style ?? 0, GameData?.Background ?? 0);

    public override IItemRelation Clone() => CopyTo(new TextItemRelation(Item));
}
