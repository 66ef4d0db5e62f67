/*
 * Maps a profile's JSON names to properties, from which ProfileGraphDataConverter updates the
 * shared Profile; without a name it copies nothing.
 */
using Newtonsoft.Json;

namespace Zephra.Social;

/// <summary>A profile in a GraphQL answer.</summary>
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
