namespace Vyx2.Quests;

/// <summary>The characters to whom the speech bubble points.</summary>
[Flags]
public enum SpeakerOptions
{
    None = 0,
    Left = 1,
    Right = 2,
}
