/*
 * Enters a creation of the current profile into a competition.
 */
using Newtonsoft.Json;

namespace Vyx2.Creations;

public sealed class SubmitEntryToCompetitionRequest : CompetitionRequest<CompetitionEntryData>
{
    /// <summary>
    /// The JSON member names are taken from the parameter names ugcId and ugcType, so renaming a
    /// parameter changes the body.
    /// </summary>
    public SubmitEntryToCompetitionRequest(string competitionId, string ugcId, string ugcType)
        : base("PUT", "competitions", competitionId, "profiles", CurrentProfileId, "entries") =>
        Request.SetBody(JsonConvert.SerializeObject(new { ugcId, ugcType }));

    protected override bool IsHarmlessTwice => true;
}
