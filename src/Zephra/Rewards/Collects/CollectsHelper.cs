using Zephra.Shops;

namespace Zephra.Rewards;

public static class CollectsHelper
{
    /// <summary>What a claim or a gift tells of the item; "{}" without one.</summary>
    public static string CreateItemMetadata(IItemRelation? itemRelation) => JsonText.Write(itemRelation?.GenerateInventoryData() ?? []);
}
