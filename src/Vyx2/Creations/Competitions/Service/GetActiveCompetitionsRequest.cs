/*
 * Fetches the active competitions, whose array arrives inside an enclosing object and is unwrapped
 * here, giving null if the body is empty.
 */
using Zephra.Net;

namespace Vyx2.Creations;

public sealed class GetActiveCompetitionsRequest() : CompetitionRequest<CompetitionData[]>("GET", "competitions", "active")
{
    protected override CompetitionData[]? GetSuccessValue(HttpResponseData response) => Read<ActiveCompetitionsData>(response)?.ActiveCompetitions;
}
