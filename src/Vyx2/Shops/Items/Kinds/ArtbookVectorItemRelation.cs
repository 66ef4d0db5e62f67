using Zephra.Shops;

namespace Vyx2.Shops;

public class ArtbookVectorItemRelation(ItemDescription itemDescription) : ArtbookItemRelation(itemDescription)
{
    /// <summary>Whether the picture is a vector graphic, which stays sharp at any size.</summary>
    public bool Vector => GameData?.Vector ?? false;
}
