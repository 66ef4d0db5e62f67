namespace Zephra.Assets;

/// <summary>Names a group of the mixer. Two types are equal only if they are the same object.</summary>
public class MixerGroupType
{
    protected MixerGroupType(string name) => Name = name;

    public static MixerGroupType Default { get; } = new("Sfx");

    public static MixerGroupType Ambient { get; } = new("Ambient");

    public static MixerGroupType DefaultSound => Default;

    public static MixerGroupType DefaultAmbient => Ambient;

    public string Name { get; }
}
