using Zephra.Net;

namespace Vyx2.Creations;

public sealed class GetCompetitionEntryForProfileRequest(string competitionId, string type)
    : CompetitionRequest<CompetitionEntryData>("GET", "competitions", competitionId, "profiles", CurrentProfileId, "entries", "type", type)
{
    protected override CompetitionEntryData GetFailureValue(HttpResponseData httpResponse) => throw new ServiceException("Failed to retrieve competition entry for profile");
}
