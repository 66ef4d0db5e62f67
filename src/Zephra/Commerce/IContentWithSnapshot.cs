namespace Zephra.Commerce;

public interface IContentWithSnapshot
{
    /// <summary>The asset of the content's picture.</summary>
    string? Snapshot { get; }
}
