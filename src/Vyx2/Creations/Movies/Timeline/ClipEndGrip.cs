using Engine.UI;

namespace Vyx2.Creations;

/// <summary>The end of the clip that is edited. Pulled, it makes the clip longer or shorter by whole seconds.</summary>
public sealed class ClipEndGrip : Component, IDragHandler
{
    /// <summary>How many seconds a clip may last.</summary>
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
