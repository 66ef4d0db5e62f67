namespace Engine.Text;

/// <summary>What becomes of text that has no room in its box; the numbers stand in files.</summary>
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
