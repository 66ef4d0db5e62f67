/*
 * Sends the state by its enum name, such as "Active". ReadChange turns a missing or malformed
 * answer into a ServiceException.
 */
using Zephra.Net;

namespace Vyx2.Quests.Seasons;

public sealed class ChangeQuestStateRequest : SeasonalQuestRequest<QuestResponse>
{
    public ChangeQuestStateRequest(string questId, QuestState state)
        : base("PUT", "quests", questId, "state") => Request.SetBody($"{{\"state\": \"{state}\"}}");

    protected override QuestResponse GetSuccessValue(HttpResponseData response) => ReadChange(response);
}
