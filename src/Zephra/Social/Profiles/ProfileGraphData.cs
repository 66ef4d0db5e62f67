using Newtonsoft.Json;

namespace Zephra.Social;

/// <summary>A profile as GraphQL answers carry it.</summary>
public sealed class ProfileGraphData
{
    [JsonProperty("id")]
    public string? Id { get; set; }

    [JsonProperty("name")]
    public string? Name { get; set; }

    [JsonProperty("level")]
    public int Level { get; set; }

    [JsonProperty("membership")]
    public ProfileMembership? Membership { get; set; }

    [JsonProperty("avatar")]
    public AvatarGraphData? Avatar { get; set; }
}

public sealed class ProfileMembership
{
    [JsonProperty("lastTierExpiry")]
    public string? LastTierExpiry { get; set; }

    [JsonProperty("isVIP")]
    public bool IsVIP { get; set; }
}

/// <summary>Where the pictures of an avatar are: whole paths, or ids below a base path.</summary>
public sealed class AvatarGraphData
{
    [JsonProperty("gameId")]
    public string? GameId { get; set; }

    [JsonProperty("faceId")]
    public string? FaceId { get; set; }

    [JsonProperty("fullId")]
    public string? FullId { get; set; }

    [JsonProperty("face")]
    public string? Face { get; set; }

    [JsonProperty("full")]
    public string? Full { get; set; }

    [JsonProperty("basePath")]
    public string? BasePath { get; set; }
}
