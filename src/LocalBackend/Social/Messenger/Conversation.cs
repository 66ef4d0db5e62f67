/*
 * Describes a conversation between two players and tells which of them is the partner.
 */
namespace LocalBackend.Social;

internal sealed record Conversation(string Id, string One, string Other, DateTimeOffset Created)
{
    public const string Type = "OneToOne";

    public bool Has(string profileId) => One == profileId || Other == profileId;

    /// <summary>
    /// An id that belongs to neither player yields One, so check Has first.
    /// </summary>
    public string PartnerOf(string profileId) => One == profileId ? Other : One;
}
