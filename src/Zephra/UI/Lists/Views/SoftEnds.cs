using System.Numerics;
using Engine.UI;

namespace Zephra.UI;

/// <summary>Fades the content of a scroll view at those edges beyond which there is more of it.</summary>
public sealed class SoftEnds : Component
{
    private const float Length = 48f;

    private ScrollView scroll = null!;
    private RectMask mask = null!;

    /// <summary>Fades what a mask shows.</summary>
    /// <param name="before">The length of the content beyond the upper end, or the left one of a row.</param>
    /// <param name="after">The length beyond the other end.</param>
    internal static void Fade(RectMask mask, bool isSideways, float before, float after)
    {
        (before, after) = (Math.Clamp(before, 0f, Length), Math.Clamp(after, 0f, Length));
        mask.Fades = isSideways ? new Vector4(before, 0f, after, 0f) : new Vector4(0f, after, 0f, before);
    }

    protected override void OnStarted()
    {
        scroll = this.Get<ScrollView>()!;
        mask = scroll.Viewport.GetOrAdd<RectMask>();
    }

    protected override void OnLateFrame()
    {
        if (scroll.Content is not { } content)
            return;

        var isSideways = scroll is { Horizontal: true, Vertical: false };
        var (hidden, rest) = isSideways
            ? (-content.AnchoredPosition.X, content.Width - scroll.Viewport.Width)
            : (content.AnchoredPosition.Y, content.Height - scroll.Viewport.Height);
        Fade(mask, isSideways, hidden, rest - hidden);
    }
}
