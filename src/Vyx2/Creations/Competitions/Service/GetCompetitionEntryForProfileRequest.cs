namespace Vyx2.Creations;

/// <summary>Gives null if the player does not take part.</summary>
public sealed class GetCompetitionEntryForProfileRequest(string competitionId, string type)
    : CompetitionRequest<CompetitionEntryData?>("GET", "competitions", competitionId, "profiles", CurrentProfileId, "entries", "type", type)
{
    protected override CompetitionEntryData? GetEmptyValue() => null;
}
