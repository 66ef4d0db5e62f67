using System.Numerics;
using Engine.Drawing;
using Engine.UI;
using Vyx2.UI;

namespace Vyx2.Creations;

public sealed partial class TimelineController
{
    private Camera? uiCamera;

    public Template ClipDraggerTemplate { get; set; } = null!;

    /// <summary>If a clip is dragged over this area, the timeline scrolls to earlier clips.</summary>
    public RectTransform AutoScrollLeftArea { get; set; } = null!;

    public RectTransform AutoScrollRightArea { get; set; } = null!;

    /// <summary>The area in which a dragged clip can be dropped.</summary>
    public RectTransform DropClipArea { get; set; } = null!;

    /// <summary>Updates the order of the clips after a clip's renderer has been moved in the row.</summary>
    /// <exception cref="InvalidOperationException">The renderer is not in the row.</exception>
    public void OnClipChangedPosition(ClipItemRenderer renderer)
    {
        var oldIndex = activeClips.IndexOf(renderer.Clip!);
        var newIndex = RenderersInRow.Where(other => !other.IsClone && other.Clip is { } clip && activeClips.Contains(clip)).ToList().IndexOf(renderer);
        if (newIndex < 0)
            throw new InvalidOperationException("Clip is not in timeline!");

        var clip = activeClips[oldIndex];
        activeClips.RemoveAt(oldIndex);
        activeClips.Insert(newIndex, clip);
        Renumber(0);
        ClipOrderChanged?.Invoke(oldIndex, newIndex);
    }

    /// <summary>Creates a copy of a clip's renderer for dragging. The copy reacts neither to clicks nor to being held.</summary>
    public ClipItemRenderer CreateCopyOfClipRenderer(ClipItemRenderer renderer)
    {
        var copy = clipRendererPool.Get().Get<ClipItemRenderer>()!;
        copy.Clip = renderer.Clip;
        copy.Transform.Position = renderer.Transform.Position;
        copy.RectTransform.SetSize(renderer.RectTransform.Size);
        return copy;
    }

    public void PutCopyOfItemRendererBackIntoPool(ClipItemRenderer renderer)
    {
        renderer.ForgetClip();
        renderer.Transform.SetParent(Transform);
        clipRendererPool.Release(renderer.SceneObject);
    }

    public bool IsMouseOverAutoScrollAreaLeft() => IsMouseOver(AutoScrollLeftArea);

    public bool IsMouseOverAutoScrollAreaRight() => IsMouseOver(AutoScrollRightArea);

    public bool IsMouseOverDropClipArea() => IsMouseOver(DropClipArea);

    /// <param name="amount">How far to move the clips to the left, in world units.</param>
    public void Scroll(float amount) => ClipsScrollView.Content!.Position -= new Vector3(amount, 0f, 0f);

    private bool IsMouseOver(RectTransform area) => ScreenPoint.IsInside(area, InputUtility.PointerPosition, uiCamera ??= UIUtility.GetUICamera());

    private void ActivateClipDragging(ClipItemRendererDragActivator activator)
    {
        var dragger = ClipDraggerTemplate.Instantiate(Transform.Parent).Get<ClipItemRendererDragger>()!;
        dragger.Activate(this, activator, [.. RenderersInRow]);
    }
}
