using Newtonsoft.Json.Linq;

namespace LocalBackend.Shops;

/// <summary>Something that players can own. Its id is also the key of its art and, in capital letters, a part of the text key of its name.</summary>
internal sealed class Item
{
    public const string Source = "curatedcontentitemtemplates";

    private readonly JArray tags;
    private readonly JObject additionalData;

    public Item(JObject seed, IEnumerable<Tag> tags, string gameId)
    {
        Id = (string)seed["id"]!;
        Type = (string?)seed["type"] ?? "";
        IsConsumable = (bool?)seed["consumable"] ?? false;
        IsSoldSeveralTimes = (bool?)seed["severalTimes"] ?? false;
        Tags = [.. tags];
        this.tags = new JArray(Tags.Select(tag => tag.ToJson(gameId)));

        var colors = string.Join(',', seed["colors"]?.Values<string>().Select(color => color!.ToUpperInvariant() + "FF") ?? []);
        DefaultColors = colors;
        var gameData = new JObject { ["Type"] = Type };
        if (seed["data"] is JObject more)
            gameData.Merge(more);
        if ((bool?)seed["isBodyColor"] ?? false)
        {
            gameData["AvatarProperty"] = seed["type"];
            gameData["Colors"] = colors;
        }

        additionalData = new JObject
        {
            ["ZephraData"] = new JObject { ["Snapshot"] = PictureKey, ["DefaultColors"] = colors },
            ["GameData"] = gameData,
        };
    }

    public string Id { get; }

    /// <summary>The places that the item takes on an avatar, separated by commas.</summary>
    public string Type { get; }

    public string NameKey => $"VYX2_ITEM_{Id.ToUpperInvariant()}";

    public string PictureKey => $"{Id}_preview";

    public bool IsConsumable { get; }

    /// <summary>Whether players can buy the item again and again, as with furniture. Each piece is a separate entry in the inventory.</summary>
    public bool IsSoldSeveralTimes { get; }

    public bool IsSinglePurchase => !IsConsumable && !IsSoldSeveralTimes;

    /// <summary>The default colours, separated by commas.</summary>
    public string DefaultColors { get; }

    public IReadOnlyList<Tag> Tags { get; }

    public bool HasTags(IEnumerable<string> ids) => ids.All(id => Tags.Any(tag => tag.Id == id));

    public bool IsCalled(string? tagName) => Tags.Any(tag => tag.Name == tagName);

    public JObject ToTemplate() => new()
    {
        ["Id"] = Id,
        ["LookUpId"] = Id,
        ["Tags"] = tags,
        ["Created"] = DateTime.UnixEpoch,
        ["Modified"] = DateTime.UnixEpoch,
        ["NameResourceIdentifier"] = NameKey,
        ["GraphicsResourceIdentifier"] = Id,
        ["AdditionalData"] = additionalData,
    };

    public JObject ToShopItem(string shopItemId) => new()
    {
        ["Id"] = shopItemId,
        ["ObjectId"] = Id,
        ["ObjectSource"] = Source,
        ["LookUpId"] = Id,
        ["Type"] = IsConsumable ? "consumable" : "item",
        ["SinglePurchase"] = IsSinglePurchase,
        ["Tags"] = tags,
        ["resourceIdentifiers"] = new JArray(
            new JObject { ["Key"] = NameKey, ["Type"] = "name" },
            new JObject { ["Key"] = Id, ["Type"] = "graphics" }),
        ["AdditionalData"] = additionalData,
    };

    public JArray TagsToJson() => tags;
}
