using Zephra.Net;

namespace Vyx2.Quests;

/// <summary>Asks for a new state. The result is that state even after a refusal, so callers look at whether it completed.</summary>
public abstract class QuestStateRequest : QuestRequest<QuestState>
{
    private readonly QuestState state;

    protected QuestStateRequest(string questId, QuestState state)
        : base("PUT", "quests", questId, "state")
    {
        this.state = state;
        Request.SetBody($"{{\"state\": \"{state}\"}}");
    }

    protected override QuestState GetSuccessValue(HttpResponseData response) => state;

    protected override QuestState GetFailureValue(HttpResponseData httpResponse) => state;
}
