namespace Zephra.Avatars;

/// <summary>A measure of the face. The oldest form of avatars stored each of them as an item.</summary>
public sealed class AvatarPropertyItemModel : AvatarItemModel
{
    public string? PropertyType { get; set; }

    public List<string> PropertyStrings { get; set; } = [];

    public List<float> PropertyFloats { get; set; } = [];
}
