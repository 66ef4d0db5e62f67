namespace Zephra.Net;

/// <summary>A range of characters that the safety filter has marked in a text, including its first and last character.</summary>
public sealed class FilteredParts
{
    public int Start { get; set; }

    public int End { get; set; }

    public string Match { get; set; } = "";
}
