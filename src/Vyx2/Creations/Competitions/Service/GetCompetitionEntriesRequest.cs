/*
 * Fetches the entries of one type in a competition, relying on the inherited JSON reading.
 */
namespace Vyx2.Creations;

public sealed class GetCompetitionEntriesRequest(string competitionId, string type)
    : CompetitionRequest<CompetitionEntryData[]>("GET", "competitions", competitionId, "entries", "type", type);
