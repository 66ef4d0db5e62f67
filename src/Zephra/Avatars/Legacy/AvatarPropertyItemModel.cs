namespace Zephra.Avatars;

/// <summary>A measure of the face from the time when those were stored as items of their own.</summary>
public sealed class AvatarPropertyItemModel : AvatarItemModel
{
    public string? PropertyType { get; set; }

    public List<string> PropertyStrings { get; set; } = [];

    public List<float> PropertyFloats { get; set; } = [];
}
