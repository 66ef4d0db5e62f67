namespace Zephra.Shops;

public interface IContentWithSnapshot
{
    /// <summary>The path of the content's picture.</summary>
    string? Snapshot { get; }
}
