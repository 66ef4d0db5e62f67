namespace Vyx2.Quests;

/// <summary>What a character and the player say to each other, page by page. Its file's name is its id.</summary>
public sealed class ConversationConfig : ConfigAsset
{
    /// <summary>Where it opens unless the opener wants another layer.</summary>
    public string OverrideLayer { get; set; } = "";

    /// <summary>The screen with the words and buttons.</summary>
    public string BubbleLoadable { get; set; } = "default_conversation_bubble";

    /// <summary>The screen that holds the bubble, the characters and the containers.</summary>
    public string LayoutLoadable { get; set; } = "default_conversation_layout_loadable";

    public bool AvatarLeft { get; set; } = true;

    public AvatarFields AvatarLeftFields { get; set; } = new();

    public bool AvatarRight { get; set; }

    public AvatarFields AvatarRightFields { get; set; } = new();

    /// <summary>Whether closing it counts as an answer of the player.</summary>
    public bool OnCloseDispatchEvent { get; set; }

    public ConversationEventType OnCloseDispatchedEvent { get; set; }

    public string? OnCloseEventData { get; set; }

    /// <summary>Counts from the first page; 0 leaves the closing to the player.</summary>
    public float AutoCloseInSeconds { get; set; }

    /// <summary>The first one is shown first, whatever its id.</summary>
    public List<ConversationPage> Pages { get; set; } = [];

    /// <summary>A slip in a button would only show when somebody clicks it.</summary>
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
