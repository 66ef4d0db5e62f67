using Engine.UI;

namespace Vyx2.Creations;

/// <summary>The right end of the selected clip. Dragging it changes the clip's duration in whole seconds.</summary>
public sealed class ClipEndGrip : Component, IDragHandler
{
    /// <summary>The longest duration of a clip, in seconds.</summary>
    public const int Longest = 9;

    private const float Shortest = 1f;

    private float seconds;

    public ClipItemRenderer ClipItemRenderer { get; set; } = null!;

    public void OnDragPrepared(PointerEvent e) => e.UsesDragThreshold = false;

    public void OnDragBegan(PointerEvent e) => seconds = ClipItemRenderer.Clip?.GetDuration() ?? 0f;

    public void OnDrag(PointerEvent e)
    {
        if (!e.IsPrimary || ClipItemRenderer.Clip is not { } clip)
            return;

        seconds += e.Delta.X / this.GetInParents<Canvas>(includeInactive: true)!.ScaleFactor / ClipItemRenderer.WidthOfSecond;
        clip.SetTime(Math.Clamp(MathF.Round(seconds), Shortest, Longest));
    }

    public void OnDragEnded(PointerEvent e)
    {
    }
}
