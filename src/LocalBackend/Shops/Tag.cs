using Newtonsoft.Json.Linq;

namespace LocalBackend.Shops;

/// <summary>A tag of items. Clients know many tags by their numbers.</summary>
internal sealed record Tag(string Id, string Name)
{
    /// <summary>Text key of the tag's label. Clients recognise pets and things to carry by this key.</summary>
    public string LabelKey => Name switch
    {
        "pet" => "TAG_PET",
        "handheld" => "TAG_CARRIABLES",
        _ => $"VYX2_TAG_{Name.ToUpperInvariant()}",
    };

    public JObject ToJson(string gameId) => new()
    {
        ["Id"] = Id,
        ["LookupId"] = Name,
        ["GameId"] = gameId,
        ["Type"] = "category",
        ["Hidden"] = false,
        ["resourceIdentifiers"] = new JArray(
            new JObject { ["Key"] = LabelKey, ["Type"] = "label" },
            new JObject { ["Key"] = $"tag_{Name}", ["Type"] = "graphics" }),
    };
}
