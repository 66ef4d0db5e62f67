/*
 * Asks the server to progress a quest, with a fixed 1 in the body, and returns the player's
 * updated record.
 */
using Zephra.Net;

namespace Vyx2.Quests.Seasons;

public sealed class ProgressQuestRequest : SeasonalQuestRequest<PersonalQuestData>
{
    public ProgressQuestRequest(string questId)
        : base("PUT", "quests", questId, "progress") => Request.SetBody("{\"progress\": 1}");

    protected override PersonalQuestData GetSuccessValue(HttpResponseData response) => ReadChange(response);
}
