/*
 * Asks for the definitions of one quest type and takes the array out of the object that wraps it.
 * If that object reads as null, the result is null too.
 */
using Zephra.Net;

namespace Vyx2.Quests.Seasons;

public sealed class GetQuestDefinitionRequest : SeasonalQuestRequest<QuestData[]>
{
    public GetQuestDefinitionRequest(string questType)
        : base("GET", "definitions")
    {
        AskFor(questType);
        NeedPlayer("Failed to GetQuestDefinitionRequest because profile is not set");
    }

    protected override QuestData[]? GetSuccessValue(HttpResponseData response) =>
        Read<QuestsDefinitions>(response, "GetQuestDefinitionRequest: Error deserializing quest data")?.QuestDefinitions;
}
