using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Shops;

/// <summary>Whom an item suits. Clients know these numbers, so they must not change.</summary>
internal enum ItemsGender
{
    /// <summary>For an item: everybody. For an order: the same as the buyer's avatar.</summary>
    Any = 0,
    Girl = 1,
    Boy = 2,
}

/// <summary>An item of a campaign.</summary>
internal sealed record OfferItem(string Id, string CampaignName, ItemsGender Gender, bool IsPet)
{
    public static OfferItem Of(Item item, string campaignName)
    {
        var (girl, boy) = (Has("girl"), Has("boy"));
        return new OfferItem(item.Id, campaignName, girl == boy ? ItemsGender.Any : girl ? ItemsGender.Girl : ItemsGender.Boy, Has("pet"));

        bool Has(string name) => item.Tags.Any(tag => tag.Name == name);
    }

    /// <summary>Describes a part of an offer. Clients expect the variant as JSON in a string.</summary>
    public static JObject Bundled(string reference, JObject variant) =>
        new() { ["ItemReference"] = reference, ["Amount"] = 1, ["Variant"] = variant.ToString(Formatting.None) };

    public bool Suits(ItemsGender gender) => Gender == ItemsGender.Any || Gender == gender;

    public JObject ToJson() => Bundled("curatedcontentitemtemplates_v2", new JObject
    {
        ["ObjectId"] = Id,
        ["Snapshot"] = $"{Id}_preview",
        ["CampaignName"] = CampaignName,
        ["Tags"] = new JArray(IsPet ? "TAG_PET" : Gender == ItemsGender.Any ? "TAG_VIP" : Gender == ItemsGender.Girl ? "TAG_GIRL" : "TAG_BOY"),
    });
}
