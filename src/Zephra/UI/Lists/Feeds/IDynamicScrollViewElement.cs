using System.Numerics;

namespace Zephra.UI;

/// <summary>A line of a <see cref="DynamicScrollView"/>. It has a renderer only while it is shown.</summary>
public interface IDynamicScrollViewElement : IDisposable
{
    bool IsShown { get; }

    /// <summary>Zero until the line has been measured.</summary>
    Vector2 Size { get; }

    /// <summary>Whether the content has changed its height since the line was measured.</summary>
    bool NeedsResizing { get; }

    bool HasSize { get; }

    Rect VirtualOverlapRect { get; }

    /// <summary>The upper-left corner. Its y is 0 at the beginning of the feed and negative further down.</summary>
    Vector2 VirtualPosition { get; set; }

    void Show();

    void Hide();

    void SetPosition(Vector2 position);

    /// <summary>Measures the line, which must have a renderer at the time.</summary>
    void CalculateSize();

    void Initialize(Vector2 virtualPositionForNewElement);
}
