/*
 * Looks up the competition data of one entry belonging to the current profile.
 */
namespace Vyx2.Creations;

public sealed class GetEntryCompetitionDataRequest(string entryId)
    : CompetitionRequest<EntryInCompetitionData>("GET", "profiles", CurrentProfileId, "entries", entryId);
