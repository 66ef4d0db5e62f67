namespace Vyx2.Quests;

/// <summary>Who speaks: a template with a camera of its own, and what its skeletons play.</summary>
[Authored]
public sealed class AvatarFields
{
    public string? Avatar { get; set; }

    public string? Animation { get; set; }
}
