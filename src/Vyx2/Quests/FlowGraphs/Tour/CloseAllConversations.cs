namespace Vyx2.Quests;

/// <summary>Closes all conversations that flow graphs have opened. This does not count as an answer of the player.</summary>
public sealed class CloseAllConversations : ActionUnit
{
    private static readonly StaticState<List<ConversationPopup>> Opened = new(() => []);

    /// <summary>The conversations that flow graphs have opened.</summary>
    public static List<ConversationPopup> OpenedConversations => Opened.Value;

    protected override void Run() => CloseAll();

    public static void CloseAll()
    {
        foreach (var conversation in OpenedConversations.ToArray())
            conversation.Close(dispatchEvents: false);
        OpenedConversations.Clear();
    }
}
