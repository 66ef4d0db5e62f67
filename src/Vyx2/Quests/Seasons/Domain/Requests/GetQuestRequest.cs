/*
 * Asks for the player's own records of one quest type and unwraps their array, which is null when
 * the answer reads as null.
 */
using Zephra.Net;

namespace Vyx2.Quests.Seasons;

public sealed class GetQuestRequest : SeasonalQuestRequest<PersonalQuestData[]>
{
    public GetQuestRequest(string questType)
        : base("GET", "quests")
    {
        AskFor(questType);
        NeedPlayer("Failed to GetQuestsRequest because profile is not set");
    }

    protected override PersonalQuestData[]? GetSuccessValue(HttpResponseData response) =>
        Read<QuestsData>(response, "GetQuestRequest: Error deserializing quest data")?.Quests;
}
