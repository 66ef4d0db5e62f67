/*
 * Maps the raw answers of the collects service to game records through overloads of Of, chosen by
 * the type of the data. Progression data is mapped field by field, with null arrays read as empty.
 * Waiting items also need the catalogue, so a page of them is looked up in one call before each
 * entry is matched to its relation.
 */
using Zephra.Net;
using Zephra.Shops;

namespace Zephra.Rewards;

/// <summary>Converts the answers of the collects service into the records that the game uses.</summary>
internal static class CollectRecords
{
    private const string Hard = "hard";
    private const string Soft = "soft";

    /// <summary>Skips items that the catalogue does not list.</summary>
    public static async Task<List<ItemCollect>> Of(ItemCollectData[] page)
    {
        var ids = Array.ConvertAll(page, static entry => entry.ItemTemplateLookupId);
        // A lookup without any answer fails the whole page, unlike a single unlisted item. The
        // lookup gets no caller's token, so cancelling a load does not stop it.
        if (await Services.Require<IManagedItemDescriptionService>().GetItemRelationsFromLookUpAsync(ids, CancellationToken.None) is not { } relations)
        {
            Report.Error($"Failed to get vip item collects items with lookup size:({ids.Length}) id's:{string.Concat(ids.Select(static id => $" '{id}',"))}");
            throw new ServiceException();
        }

        // OfType drops the nulls that stand for unusable entries, so the result may be shorter
        // than the page.
        return [.. page.Select(entry => Of(entry, relations)).OfType<ItemCollect>()];
    }

    /// <summary>
    /// The totals come from the collect's own rewards, not from its children. ChildCount is the
    /// service's figure and may differ from Children.Count. Children must stay a list that can
    /// change, because CollectsService adds later pages to it and removes claimed grants.
    /// </summary>
    public static ProgressionCollect Of(ProgressionCollectsData entry) => new()
    {
        CollectType = entry.CollectType,
        XpReward = entry.XpReward,
        HardCurrencyReward = Sum(entry.CurrencyRewards, Hard),
        SoftCurrencyReward = Sum(entry.CurrencyRewards, Soft),
        ChildrenPaginationToken = entry.PaginationToken,
        ChildGroupId = entry.ChildGroupId,
        BaseCurrencyRewards = Of(entry.CurrencyRewards),
        ChildCount = entry.Count,
        Children = [.. (entry.ChildCollects ?? []).Select(child => Of(child, entry.CollectType))],
    };

    /// <summary>
    /// The child data is mapped without a type of its own, so the caller passes in the parent's.
    /// </summary>
    public static ProgressionChildren Of(ChildCollectData child, string? collectType) => new()
    {
        CollectType = collectType,
        Guid = child.Guid,
        ContentId = child.ContentId,
        SubType = child.SubType,
        GroupId = child.GroupId,
        SenderId = child.SenderId,
        XpReward = child.XpReward,
        HardCurrencyReward = Sum(child.CurrencyRewards, Hard),
        SoftCurrencyReward = Sum(child.CurrencyRewards, Soft),
        CurrencyRewards = Of(child.CurrencyRewards),
    };

    public static CollectedItem Of(CollectedItemData item) => new()
    {
        Guid = item.Guid,
        ItemTemplateLookupId = item.ItemTemplateLookupId,
        InventoryItemId = item.InventoryItemId,
        AdditionalData = item.AdditionalData,
        TagIds = item.TagIds,
    };

    private static ItemCollect? Of(ItemCollectData entry, IReadOnlyList<IItemRelation> relations)
    {
        var relation = relations.FirstOrDefault(relation => relation.Item.LookUpId == entry.ItemTemplateLookupId);
        if (relation?.Item.AdditionalData?.ZephraData is not { } look)
        {
            Report.Error($"collectType: {entry.CollectType}- guid: {entry.Guid} failed to get {(relation is null ? "item relation" : "ZephraData")}");
            return null;
        }

        // The snapshot loses its folder and extension: "items/hat.png" becomes "hat".
        return new ItemCollect
        {
            CollectType = entry.CollectType,
            Guid = entry.Guid,
            SubType = entry.SubType,
            ItemTemplateLookupId = entry.ItemTemplateLookupId,
            ItemColor = look.DefaultColors,
            ItemSnapshot = Path.GetFileNameWithoutExtension(look.Snapshot),
        };
    }

    private static List<CurrencyReward> Of(CurrencyRewardData[]? rewards) =>
        [.. (rewards ?? []).Select(static reward => new CurrencyReward { Type = reward.Type, Amount = reward.Amount })];

    /// <summary>
    /// Types are compared with case. Rewards of hard 5, soft 10 and hard 3 give 8 for "hard"; null
    /// or no match gives 0. A total beyond the int range throws an OverflowException.
    /// </summary>
    private static int Sum(CurrencyRewardData[]? rewards, string currency) =>
        rewards?.Where(reward => reward.Type == currency).Sum(static reward => reward.Amount) ?? 0;
}
