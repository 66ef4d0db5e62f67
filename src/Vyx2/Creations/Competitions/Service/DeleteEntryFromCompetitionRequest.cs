/*
 * Withdraws an entry of the current profile, found either by its own id or by competition and
 * type.
 */
using Zephra.Net;

namespace Vyx2.Creations;

public sealed class DeleteEntryFromCompetitionRequest : CompetitionRequest<bool>
{
    public DeleteEntryFromCompetitionRequest(string entryId)
        : base("DELETE", "profiles", CurrentProfileId, "entries", entryId)
    {
    }

    public DeleteEntryFromCompetitionRequest(string competitionId, string type)
        : base("DELETE", "competitions", competitionId, "profiles", CurrentProfileId, "entries", "type", type)
    {
    }

    /// <summary>
    /// Success alone is the answer; the inherited reading would turn an empty body into false.
    /// </summary>
    protected override bool GetSuccessValue(HttpResponseData response) => true;
}
