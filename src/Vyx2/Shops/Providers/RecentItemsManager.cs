using Newtonsoft.Json;
using Vyx2.Account;
using Zephra.Net;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Remembers which of his items a player has used last, by their tags. The list is stored on this device for each player.</summary>
public static class RecentItemsManager
{
    public const int MaxAmountOfItems = 18;

    private static readonly StaticState<OrderedDictionary<string, List<string>>> TagsToInventoryIds = new(() => []);

    private static string? SaveDataKey => Current.Profile?.Id is { } id ? "recent_items_" + id : null;

    /// <summary>Adds the item to the recent ones. Free items that the player does not own are skipped, as they have no inventory id.</summary>
    public static void ItemUsed(VYXItemRelation item)
    {
        if (item is not { InventoryId: { } id, TagIds: [var firstTag, ..] })
            return;

        var ids = ListOf(item.TagIds.FirstOrDefault(TagsToInventoryIds.Value.ContainsKey) ?? firstTag);
        ids.Remove(id);
        ids.Insert(0, id);
        if (ids.Count > MaxAmountOfItems)
            ids.RemoveAt(MaxAmountOfItems);
    }

    /// <summary>Returns the recent items with this tag, latest first; null if there are none. Forgets those no longer owned.</summary>
    public static async Task<IReadOnlyList<VYXItemRelation>?> GetRecentItems(string tag, CancellationToken ct)
    {
        var ids = ListOf(tag);
        if (ids is [])
            return null;

        string[] asked = [.. ids];
        var owned = await Services.Require<IManagedInventoryService>().GetSpecificInventoryItemsAsync(Current.Profile!.Id!, asked, gameId: null, ct);
        if (owned is [])
            return null;

        ids.RemoveAll(id => asked.Contains(id) && owned.All(item => item.InventoryRelation?.Id != id));
        return [.. owned.Cast<VYXItemRelation>().OrderBy(item => ids.IndexOf(item.InventoryId!))];
    }

    public static void Save()
    {
        if (SaveDataKey is { } key)
            App.Settings.Set(key, JsonConvert.SerializeObject(new SaveData([.. TagsToInventoryIds.Value.Select(list => new SaveDataItem(list.Key, list.Value))])));
    }

    public static void Load()
    {
        TagsToInventoryIds.Value.Clear();
        try
        {
            foreach (var entry in JsonConvert.DeserializeObject<SaveData>(SaveDataKey is { } key ? App.Settings.GetText(key) : "")?.Items ?? [])
            {
                if (entry is { Tag: { } tag, InventoryIDs: { } ids })
                    TagsToInventoryIds.Value[tag] = ids;
            }
        }
        catch (JsonException e)
        {
            Report.Exception(e, "The recent items are damaged");
        }
    }

    private static List<string> ListOf(string tag) => TagsToInventoryIds.Value.TryGetValue(tag, out var ids) ? ids : TagsToInventoryIds.Value[tag] = [];

    private sealed record SaveData(List<SaveDataItem?>? Items);

    private sealed record SaveDataItem(string? Tag, List<string>? InventoryIDs);
}
