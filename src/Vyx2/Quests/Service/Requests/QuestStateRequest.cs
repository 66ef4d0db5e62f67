using Zephra.Net;

namespace Vyx2.Quests;

/// <summary>
/// Requests a new state for a quest. The result is that state even if the server refuses, so callers must check whether the request has completed.
/// </summary>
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
