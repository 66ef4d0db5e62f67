/*
 * Asks for the statuses of several competitions at once, sending an array of id and type pairs as
 * the body.
 */
using Newtonsoft.Json;

namespace Vyx2.Creations;

public sealed class GetCompetitionStatusBatchRequest : CompetitionRequest<CompetitionStatusData[]>
{
    public GetCompetitionStatusBatchRequest(IEnumerable<ICompetition> competitions)
        : base("POST", "competitions", "batch") =>
        Request.SetBody(JsonConvert.SerializeObject(competitions.Select(competition => new { competitionId = competition.Id, type = competition.Type })));

    /// <summary>
    /// The verb is POST only because the pairs travel in the body, so the request declares itself
    /// as reading.
    /// </summary>
    protected override bool OnlyReads => true;
}
