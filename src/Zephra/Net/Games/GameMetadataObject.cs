/*
 * Carries one game as received, until GameMetadata.FromDataObject converts it.
 */
namespace Zephra.Net;

public sealed class GameMetadataObject
{
    public string Id { get; set; } = "";

    public string Name { get; set; } = "";

    public string State { get; set; } = "";

    public string Abbreviation { get; set; } = "";
}
