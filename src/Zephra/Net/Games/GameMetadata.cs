/*
 * Converts a game as received into a record whose abbreviation is an enum value.
 */
namespace Zephra.Net;

/// <summary>The name and state of one of the publisher's games.</summary>
public sealed record GameMetadata(string Id, string Name, string State, GameAbbreviation Abbreviation)
{
    public static GameMetadata FromDataObject(GameMetadataObject dataObject) => new(
        dataObject.Id, dataObject.Name, dataObject.State, AbbreviationOf(dataObject.Abbreviation));

    /// <summary>
    /// Case counts: "VYX3" is found, "vyx3" gives Unknown. Comparing names also rejects "2", which
    /// Enum.Parse would accept as a number.
    /// </summary>
    private static GameAbbreviation AbbreviationOf(string name) =>
        Enum.GetNames<GameAbbreviation>().Contains(name) ? Enum.Parse<GameAbbreviation>(name) : GameAbbreviation.Unknown;
}
