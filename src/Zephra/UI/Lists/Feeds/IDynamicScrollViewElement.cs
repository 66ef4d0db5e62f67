using System.Numerics;

namespace Zephra.UI;

/// <summary>A line of a <see cref="DynamicScrollView"/>. It has a renderer only while it is shown.</summary>
public interface IDynamicScrollViewElement : IDisposable
{
    bool IsShown { get; }

    /// <summary>Nothing until it has been measured.</summary>
    Vector2 Size { get; }

    /// <summary>Whether the content has changed its height.</summary>
    bool NeedsResizing { get; }

    bool HasSize { get; }

    Rect VirtualOverlapRect { get; }

    /// <summary>The upper left corner; y counts from the beginning of the feed and is never above 0.</summary>
    Vector2 VirtualPosition { get; set; }

    void Show();

    void Hide();

    void SetPosition(Vector2 position);

    /// <summary>Measures the renderer, which has to be there.</summary>
    void CalculateSize();

    void Initialize(Vector2 virtualPositionForNewElement);
}
