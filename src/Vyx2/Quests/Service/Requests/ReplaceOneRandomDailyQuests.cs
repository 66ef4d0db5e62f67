/*
 * Posts the id of the goal to give up, together with the day of the loaded goals if it is known,
 * and returns the quest from the answer.
 */
using Zephra.Net;

namespace Vyx2.Quests;

/// <summary>Exchanges one of today's random goals for another one.</summary>
public sealed class ReplaceOneRandomDailyQuests : QuestRequest<PersonalQuestData>
{
    public ReplaceOneRandomDailyQuests(string questId)
        : base("POST", "quests", "replace")
    {
        Request.SetBody(JsonText.Write(new Dictionary<string, object?> { ["questId"] = questId }));
        SetDayOfGoals();
    }

    /// <summary>
    /// Null if the answer is empty or contains no quest.
    /// </summary>
    protected override PersonalQuestData? GetSuccessValue(HttpResponseData response) => Read<SingleQuestData>(response)?.Quest;
}
