namespace Engine.Skeletons;

public sealed record SlotData(string Name, string Bone)
{
    /// <summary>The slot that this one follows in the order of drawing, and whose shape it takes.</summary>
    public string? After { get; init; }

    public string? Layer { get; init; }

    /// <summary>What the slot shows in the setup pose.</summary>
    public string AttachmentName { get; init; } = Attachment.DefaultName;

    /// <summary>The group whose state names the attachment.</summary>
    public string? Group { get; init; }

    /// <summary>None for a rigid slot.</summary>
    public SlotShape? Shape { get; init; }
}
