/*
 * Builds the GraphQL query for a page of a competition's entries and fills in its variables.
 */
using Zephra.Creations;

namespace Vyx2.Creations;

/// <summary>Requests one page of the entries of a competition.</summary>
public sealed class GetCompetitionSubmissionsEdgeRequest : UgcEdgeRequest<EntriesUGCGraphData>
{
    /// <summary>
    /// The nesting competitionUgcs, ugcs must match the path given to the base constructor; change
    /// both together.
    /// </summary>
    private const string Query =
        "query GetCompetitionUGCs($gameId: String!, $competitionId: ID!, $culture: String!, $contentType: String!, $pageCursor: String) " +
        "{competitionUgcs(input:{gameId: $gameId, competitionId: $competitionId, culture: $culture, contentType: $contentType, pageCursor: $pageCursor}) {ugcs " + Page + "}}";

    /// <summary>
    /// GraphQL rejects null for variables declared with an exclamation mark, so a missing id or
    /// type is sent as an empty string.
    /// </summary>
    public GetCompetitionSubmissionsEdgeRequest(string? competitionId, string? ugcType, string? pageCursor)
        : base("competitionUgcs.ugcs") =>
        SetQuery(Query, new { gameId = GameId, competitionId = competitionId ?? "", culture = MyCulture, contentType = ugcType ?? "", pageCursor = pageCursor ?? "" });
}
