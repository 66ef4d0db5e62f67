namespace Engine.Skeletons;

public sealed record SlotData(string Name, string Bone)
{
    /// <summary>The slot after which this one is drawn, and whose shape it takes over.</summary>
    public string? After { get; init; }

    public string? Layer { get; init; }

    /// <summary>The name of the attachment that the slot shows in the setup pose.</summary>
    public string AttachmentName { get; init; } = Attachment.DefaultName;

    /// <summary>The slot group whose present state is the name of the attachment to show.</summary>
    public string? Group { get; init; }

    /// <summary>How the pictures are cut and bent; null if the slot is rigid.</summary>
    public SlotShape? Shape { get; init; }
}
