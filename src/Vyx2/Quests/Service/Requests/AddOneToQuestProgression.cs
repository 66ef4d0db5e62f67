using Newtonsoft.Json;
using Zephra.Net;

namespace Vyx2.Quests;

public sealed class AddOneToQuestProgression : QuestRequest<bool>
{
    public AddOneToQuestProgression(Quest quest)
        : this(quest.Id)
    {
    }

    /// <param name="questId">The quest.</param>
    /// <param name="occasion">What the step was about, such as a home, if that counts only once.</param>
    public AddOneToQuestProgression(string questId, string? occasion = null)
        : base("PUT", "quests", questId, "progress") =>
        Request.SetBody(JsonConvert.SerializeObject(
            new { progress = 1, occasion = DataModels.Get<DiscoveryDataModel>().KnowsAdditions ? occasion : null },
            new JsonSerializerSettings { NullValueHandling = NullValueHandling.Ignore }));

    /// <summary>The new progress. Null if the server's answer does not contain it.</summary>
    public int? Total { get; private set; }

    protected override bool GetSuccessValue(HttpResponseData response)
    {
        Total = ReadTotal<PersonalQuestData>(response, quest => quest);
        return true;
    }
}
