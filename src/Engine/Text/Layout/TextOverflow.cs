namespace Engine.Text;

/// <summary>What happens to text that does not fit its box. Files store these numbers, so they must stay the same.</summary>
public enum TextOverflow
{
    Overflow = 0,
    Ellipsis = 1,
    Clip = 2,
    Truncate = 3,
    ScrollClip = 4,
    PageClip = 5,
    LinkedClip = 6,
}
