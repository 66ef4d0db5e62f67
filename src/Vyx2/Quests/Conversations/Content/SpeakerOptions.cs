namespace Vyx2.Quests;

/// <summary>To whom the bubble's tails point.</summary>
[Flags]
public enum SpeakerOptions
{
    None = 0,
    Left = 1,
    Right = 2,
}
