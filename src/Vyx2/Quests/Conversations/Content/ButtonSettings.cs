namespace Vyx2.Quests;

/// <summary>What a button of the bubble says and does on a page.</summary>
[Authored]
public sealed class ButtonSettings
{
    public const int UnsetPage = -1;

    /// <summary>The button's name in the bubble.</summary>
    public string Button { get; set; } = "";

    public ButtonOptions ButtonOptions { get; set; }

    /// <summary>The key of its label.</summary>
    public string? ButtonLocale { get; set; }

    public int OpenPageId { get; set; } = UnsetPage;

    public string? OpenConversation { get; set; }

    public ConversationEventType DispatchEvent { get; set; }

    /// <summary>Mostly the id of a quest.</summary>
    public string? EventData { get; set; }

    /// <summary>A label alone leaves the player without an answer.</summary>
    internal bool DoesSomething => ButtonOptions > ButtonOptions.ButtonText;
}
