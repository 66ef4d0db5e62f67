namespace Zephra.Net;

/// <summary>Characters of a text that the safety filter has marked, from the first to the last.</summary>
public sealed class FilteredParts
{
    public int Start { get; set; }

    public int End { get; set; }

    public string Match { get; set; } = "";
}
