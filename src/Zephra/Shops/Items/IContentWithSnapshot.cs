namespace Zephra.Shops;

public interface IContentWithSnapshot
{
    /// <summary>The asset of the content's picture.</summary>
    string? Snapshot { get; }
}
