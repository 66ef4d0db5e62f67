namespace Zephra.Creations;

/// <summary>One of the files that a creation in a list consists of.</summary>
public sealed class ResourceGraphData
{
    public string? Type { get; set; }

    public string? Id { get; set; }
}
