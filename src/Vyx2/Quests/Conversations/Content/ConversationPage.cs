namespace Vyx2.Quests;

[Authored]
public sealed class ConversationPage
{
    /// <summary>Id by which buttons refer to the page.</summary>
    public int Id { get; set; }

    /// <summary>Localisation keys of the texts in the speech bubble. Texts without a key are hidden.</summary>
    public string? Text1 { get; set; }

    public string? Text2 { get; set; }

    public string? Text3 { get; set; }

    public string? Text4 { get; set; }

    public string? Text5 { get; set; }

    /// <summary>The name on the speech bubble's ribbon.</summary>
    public string SpeakerName { get; set; } = "VYX2_PLAZA_HOST_NAME";

    /// <summary>The quest whose numbers are inserted into the texts.</summary>
    public string? QuestId { get; set; }

    public List<QuestNumber> QuestNumbers { get; set; } = [];

    /// <summary>
    /// Replaces the speech bubble's layout from this page on, until a later page sets another. <see cref="OverrideLayoutLoadable"/> works the same
    /// way.
    /// </summary>
    public string? OverrideBubbleLoadable { get; set; }

    public List<ButtonSettings> ButtonSettings { get; set; } = [];

    /// <summary>The shop on this page for boys. The next property is the one for girls.</summary>
    public string? BoyShopConfigId { get; set; }

    public string? GirlShopConfigId { get; set; }

    public bool AvatarLeft { get; set; } = true;

    /// <summary>Replaces the conversation's character or animation. Values that are not set here stay the same.</summary>
    public AvatarFields AvatarLeftOverride { get; set; } = new();

    public SpeakerOptions Speaker { get; set; } = SpeakerOptions.Left;

    public bool AvatarRight { get; set; }

    public AvatarFields AvatarRightOverride { get; set; } = new();

    public List<ContainerClassUiLoadable> ContainersWithLoadables { get; set; } = [];

    public List<ContainerClassTemplate> ContainersWithTemplates { get; set; } = [];

    public string? OverrideLayoutLoadable { get; set; }

    /// <summary>Names of layout or speech bubble parts that are hidden on this page.</summary>
    public List<string> HiddenComponents { get; set; } = [];

    /// <summary>The keys of all texts, in the order of their places in the speech bubble.</summary>
    internal string?[] Texts => [Text1, Text2, Text3, Text4, Text5];
}
