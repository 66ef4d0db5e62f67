namespace Vyx2.Quests;

/// <summary>Label and actions of a button on one page of a conversation.</summary>
[Authored]
public sealed class ButtonSettings
{
    public const int UnsetPage = -1;

    /// <summary>Name of the button in the speech bubble's layout.</summary>
    public string Button { get; set; } = "";

    public ButtonOptions ButtonOptions { get; set; }

    /// <summary>Localisation key of the label.</summary>
    public string? ButtonLocale { get; set; }

    public int OpenPageId { get; set; } = UnsetPage;

    public string? OpenConversation { get; set; }

    public ConversationEventType DispatchEvent { get; set; }

    /// <summary>Data that is passed with the event, usually the id of a quest.</summary>
    public string? EventData { get; set; }

    /// <summary>Whether a click has any effect. A button with only a label would leave the player stuck.</summary>
    internal bool DoesSomething => ButtonOptions > ButtonOptions.ButtonText;
}
