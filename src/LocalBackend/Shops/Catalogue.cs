using LocalBackend.Quests;
using LocalBackend.Rewards;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Shops;

/// <summary>All shops, items and prices from the seed.</summary>
internal sealed class Catalogue
{
    private const string FreeTag = "free";
    private const string UngiftableTag = "ungiftable";
    private const string VipTag = "vip";
    private const string HardCurrencyTag = "diamond";

    private static readonly string[] Currencies = ["hard", "soft", SeasonCurrency.Name];

    private readonly Dictionary<string, Item> items = [];
    private readonly Dictionary<string, Listing> listings = [];
    private readonly HashSet<string> freeItems;

    public Catalogue(ContentFiles content, string gameId)
    {
        var tags = content.Json("seed/tags.json", new JObject()).Properties().ToDictionary(tag => tag.Name, tag => new Tag((string)tag.Value!, tag.Name));
        Shops = [.. content.Json("seed/shops.json", new JArray())
            .Select(shop => new Shop((string)shop["id"]!, (string)shop["lookUpId"]!, (bool?)shop["forNewcomers"] ?? false, shop["themes"]?.ToObject<string[]>() ?? [], (string?)shop["festival"]))
            .Concat(content.Seasons().Select(season => new Shop(season.Name, Season.ShopOf(season.Name), IsForNewcomers: false, [])))];

        foreach (var seed in content.Entries("seed/items").Concat(content.Seasons().SelectMany(season => ItemsOf(season.Name, season.Seed))))
        {
            var offers = seed["sold"]?.Cast<JObject>().ToArray() ?? [];
            var names = seed["tags"]!.Values<string>().Concat(offers.SelectMany(TagsOf)).Concat(IsOnlyForNewcomers(offers) ? [UngiftableTag] : []).Distinct();
            var item = new Item(seed, names.Select(name => tags.GetValueOrDefault(name!) ?? throw Unknown(seed, "tag", name)), gameId);
            items.Add(item.Id, item);

            foreach (var (place, offer) in offers.Index())
            {
                var listing = Read(offer, item, isFirstOffer: place == 0);
                listings.Add(listing.Id, listing);
            }
        }

        freeItems = [.. listings.Values.Where(listing => listing is { Shop.IsForNewcomers: false, Price: 0 }).Select(listing => listing.Item.Id)];
    }

    public IReadOnlyList<Shop> Shops { get; }

    public IEnumerable<Item> Items => items.Values;

    public Item? Item(string id) => items.GetValueOrDefault(id);

    public Listing? Listing(string id) => listings.GetValueOrDefault(id);

    /// <summary>
    /// Whether everybody can use the item without owning it. Items that newcomers get for nothing do not count; a newcomer owns them.
    /// </summary>
    public bool IsFree(Item item) => freeItems.Contains(item.Id);

    public IEnumerable<Listing> ListingsOf(string shopId) => listings.Values.Where(listing => listing.Shop.Id == shopId);

    /// <summary>
    /// The items of a season. Those with a price in its currency are sold by the season's characters, and perhaps by other shops, too.
    /// </summary>
    private static IEnumerable<JObject> ItemsOf(string season, JObject seed) => seed["items"]!.Cast<JObject>().Select(item =>
    {
        if (item[SeasonCurrency.Name] is { } price)
            item["sold"] = new JArray(new[] { new JObject { ["shop"] = Season.ShopOf(season), [SeasonCurrency.Name] = price } }.Concat(item["sold"] ?? new JArray()));
        return item;
    });

    private Listing Read(JObject offer, Item item, bool isFirstOffer)
    {
        var currency = CurrencyOf(offer) ?? "soft";
        return new Listing(ShopOf(offer), item, currency, (int?)offer[currency] ?? 0, (int?)offer["was"], IsVip(offer), (int?)offer["fromDay"] ?? 0, isFirstOffer);
    }

    private Shop ShopOf(JObject offer) =>
        Shops.FirstOrDefault(shop => shop.LookUpId == (string?)offer["shop"]) ?? throw Unknown(offer, "shop", (string?)offer["shop"]);

    private static InvalidDataException Unknown(JObject entry, string kind, string? name) =>
        new($"The seed data has no {kind} {name}, which this entry names: {entry.ToString(Formatting.None)}");

    /// <summary>Tags that follow from a price, since clients recognise free, VIP and diamond items by tags.</summary>
    private IEnumerable<string> TagsOf(JObject offer)
    {
        if (IsVip(offer))
            yield return VipTag;
        if (offer.ContainsKey("hard"))
            yield return HardCurrencyTag;
        else if (CurrencyOf(offer) is null && !ShopOf(offer).IsForNewcomers)
            yield return FreeTag;
    }

    /// <summary>Whether newcomers get the item for nothing and nobody can buy it. Such things cannot be given away.</summary>
    private bool IsOnlyForNewcomers(JObject[] offers) => offers.Length > 0 && Array.TrueForAll(offers, offer => ShopOf(offer).IsForNewcomers);

    private static string? CurrencyOf(JObject offer) => Array.Find(Currencies, offer.ContainsKey);

    private static bool IsVip(JObject offer) => (bool?)offer["vip"] ?? false;
}
