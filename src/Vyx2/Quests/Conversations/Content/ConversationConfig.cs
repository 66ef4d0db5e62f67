namespace Vyx2.Quests;

/// <summary>A conversation between a character and the player, read from a file. The file's name is the conversation's id.</summary>
public sealed class ConversationConfig : ConfigAsset
{
    /// <summary>The UI layer in which the conversation opens, unless the caller sets another one.</summary>
    public string OverrideLayer { get; set; } = "";

    /// <summary>Layout of the speech bubble with its texts and buttons.</summary>
    public string BubbleLoadable { get; set; } = "default_conversation_bubble";

    /// <summary>Layout that contains the speech bubble, the characters and the other containers.</summary>
    public string LayoutLoadable { get; set; } = "default_conversation_layout_loadable";

    public bool AvatarLeft { get; set; } = true;

    public AvatarFields AvatarLeftFields { get; set; } = new();

    public bool AvatarRight { get; set; }

    public AvatarFields AvatarRightFields { get; set; } = new();

    /// <summary>Whether closing the conversation dispatches an event, like an answer.</summary>
    public bool OnCloseDispatchEvent { get; set; }

    public ConversationEventType OnCloseDispatchedEvent { get; set; }

    public string? OnCloseEventData { get; set; }

    /// <summary>Seconds after the first page until the conversation closes by itself. 0 means that the player has to close it.</summary>
    public float AutoCloseInSeconds { get; set; }

    /// <summary>The pages. The first in the list is shown first, regardless of its id.</summary>
    public List<ConversationPage> Pages { get; set; } = [];

    /// <summary>Checks the pages when the file is read. Otherwise a mistake in a button would be noticed only when somebody clicks it.</summary>
    protected override void OnRead()
    {
        if (Pages.Count == 0)
            throw new ArgumentException("The conversation has no page.");

        foreach (var button in Pages.SelectMany(page => page.ButtonSettings))
        {
            if (!button.DoesSomething)
                throw new ArgumentException($"The button \"{button.Button}\" does nothing.");
            if (button.ButtonOptions.HasFlag(ButtonOptions.OpenPage) && !Pages.Exists(page => page.Id == button.OpenPageId))
                throw new ArgumentException($"The button \"{button.Button}\" leads to page {button.OpenPageId}, which is not there.");
        }
    }
}
