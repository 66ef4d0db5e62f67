namespace Vyx2.Quests;

[Authored]
public sealed class ConversationPage
{
    /// <summary>Buttons name the page by it.</summary>
    public int Id { get; set; }

    /// <summary>The keys of what stands in the bubble. A text without a key is hidden.</summary>
    public string? Text1 { get; set; }

    public string? Text2 { get; set; }

    public string? Text3 { get; set; }

    public string? Text4 { get; set; }

    public string? Text5 { get; set; }

    /// <summary>The quest whose numbers fill the gaps in the texts.</summary>
    public string? QuestId { get; set; }

    public List<QuestNumber> QuestNumbers { get; set; } = [];

    /// <summary>Stays until a later page names another one, as does the layout.</summary>
    public string? OverrideBubbleLoadable { get; set; }

    public List<ButtonSettings> ButtonSettings { get; set; } = [];

    /// <summary>What the shop on this page sells to boys, and below to girls.</summary>
    public string? BoyShopConfigId { get; set; }

    public string? GirlShopConfigId { get; set; }

    public bool AvatarLeft { get; set; } = true;

    /// <summary>What it leaves out comes from the conversation.</summary>
    public AvatarFields AvatarLeftOverride { get; set; } = new();

    public SpeakerOptions Speaker { get; set; } = SpeakerOptions.Left;

    public bool AvatarRight { get; set; }

    public AvatarFields AvatarRightOverride { get; set; } = new();

    public List<ContainerClassUiLoadable> ContainersWithLoadables { get; set; } = [];

    public List<ContainerClassTemplate> ContainersWithTemplates { get; set; } = [];

    public string? OverrideLayoutLoadable { get; set; }

    /// <summary>The names of parts of layout or bubble that this page does without.</summary>
    public List<string> HiddenComponents { get; set; } = [];

    /// <summary>In the order of their places in the bubble.</summary>
    internal string?[] Texts => [Text1, Text2, Text3, Text4, Text5];
}
