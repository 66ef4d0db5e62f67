/*
 * Fetches one competition by its id, using the inherited JSON reading.
 */
namespace Vyx2.Creations;

public sealed class GetCompetitionRequest(string competitionId) : CompetitionRequest<CompetitionData>("GET", "competitions", competitionId);
