using Zephra.Shops;

namespace Zephra.Rewards;

public static class CollectsHelper
{
    /// <summary>Gives the JSON that describes an item in a claim or a gift, or "{}" if there is no item.</summary>
    public static string CreateItemMetadata(IItemRelation? itemRelation) => JsonText.Write(itemRelation?.GenerateInventoryData() ?? []);
}
