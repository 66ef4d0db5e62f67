using System.Numerics;
using Engine.Drawing;
using Engine.UI;
using Vyx2.UI;

namespace Vyx2.Creations;

public sealed partial class TimelineController
{
    private Camera? uiCamera;

    public Template ClipDraggerTemplate { get; set; } = null!;

    /// <summary>A clip that is carried over it brings earlier ones into view.</summary>
    public RectTransform AutoScrollLeftArea { get; set; } = null!;

    public RectTransform AutoScrollRightArea { get; set; } = null!;

    /// <summary>Where a clip can be let go.</summary>
    public RectTransform DropClipArea { get; set; } = null!;

    /// <summary>Takes over the new place of a clip, whose renderer stands there already.</summary>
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

    /// <summary>The copy answers neither to clicks nor to being held.</summary>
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

    /// <param name="amount">How far the clips go to the left, in world units.</param>
    public void Scroll(float amount) => ClipsScrollView.Content!.Position -= new Vector3(amount, 0f, 0f);

    private bool IsMouseOver(RectTransform area) => ScreenPoint.IsInside(area, InputUtility.PointerPosition, uiCamera ??= UIUtility.GetUICamera());

    private void ActivateClipDragging(ClipItemRendererDragActivator activator)
    {
        var dragger = ClipDraggerTemplate.Instantiate(Transform.Parent).Get<ClipItemRendererDragger>()!;
        dragger.Activate(this, activator, [.. RenderersInRow]);
    }
}
