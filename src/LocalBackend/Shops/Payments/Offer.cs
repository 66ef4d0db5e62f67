using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Shops;

/// <summary>Something that is sold for play money. The seed contains offers, and each order contains a copy of one.</summary>
/// <param name="Price">The regular price.</param>
/// <param name="Renews">Whether it is a subscription.</param>
/// <param name="Vip">Whether only VIPs can buy it.</param>
/// <param name="Campaign">Whether it includes the items of the present campaign.</param>
/// <param name="Sale">The better conditions during a sale; null if there is no sale.</param>
internal sealed record Offer(
    string Id, string Type, string Name, decimal Price, int VipDays, int Soft, int Hard, bool Renews, bool Vip, bool Campaign, OfferSale? Sale)
{
    public const string Currency = "play money";

    public IReadOnlyList<OfferItem> Items { get; init; } = [];

    [JsonIgnore]
    public bool IsWelcome => Type == "Trial";

    [JsonIgnore]
    public bool IsGift => Type == "GiftCertificate";

    [JsonIgnore]
    public decimal Cost => Sale?.Price ?? Price;

    [JsonIgnore]
    public int AllSoft => Soft + (Sale?.Soft ?? 0);

    [JsonIgnore]
    public int AllHard => Hard + (Sale?.Hard ?? 0);

    /// <summary>Name of the offer in phone stores and in messages to clients.</summary>
    [JsonIgnore]
    public string ProductId => "vyx2-" + Id;

    public static string Format(decimal price) => string.Create(CultureInfo.InvariantCulture, $"{price:0.##} {Currency}");

    public IEnumerable<OfferItem> ItemsFor(ItemsGender gender) => Items.Where(item => item.Suits(gender));

    /// <summary>Describes VIP days, currencies and items for clients.</summary>
    public JArray Bundle(IEnumerable<OfferItem> items) => new(
        new[]
            {
                ("DaysVip", VipDays), ("SoftCurrency", Soft), ("HardCurrency", Hard),
                ("SoftCurrencyBonus", Sale?.Soft ?? 0), ("HardCurrencyBonus", Sale?.Hard ?? 0),
            }
            .Where(part => part.Item2 > 0)
            .Select(part => new JObject { ["ItemReference"] = part.Item1, ["Amount"] = part.Item2 })
            .Concat(items.Select(item => item.ToJson())));
}
