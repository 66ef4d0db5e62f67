/*
 * Compares the id and answer in the raised tuple with the two inputs, and keeps the tuple's data
 * for the output.
 */
namespace Vyx2.Quests;

/// <summary>Starts a flow when the player gives a certain answer in a conversation.</summary>
public sealed class ConversationResultEvent : FlowEventUnit
{
    private readonly ValueInput<ConversationEventType> type;
    private readonly ValueInput<string> conversationId;
    /// <summary>
    /// Written only on a match, so a rejected event leaves the data of the last match readable.
    /// </summary>
    private string? eventData;

    public ConversationResultEvent()
    {
        type = AddValueInput("Type", ConversationEventType.AcceptQuest);
        conversationId = AddValueInput("Conversation ID", "");
        AddValueOutput("eventData", () => eventData);
    }

    public override string EventName => VYXEvents.ConversationResult;

    public override bool ShouldTrigger(object? argument)
    {
        if (argument is not (string { Length: > 0 } id, ConversationEventType answer, var data) || answer != type.Value || id != conversationId.Value)
            return false;

        // Data that is not a string becomes null, but the flow still starts.
        eventData = data as string;
        return true;
    }
}
