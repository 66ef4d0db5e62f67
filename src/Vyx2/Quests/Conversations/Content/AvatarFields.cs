namespace Vyx2.Quests;

/// <summary>A character of a conversation: a template that contains a camera, and the animation that its skeletons play.</summary>
[Authored]
public sealed class AvatarFields
{
    public string? Avatar { get; set; }

    public string? Animation { get; set; }
}
