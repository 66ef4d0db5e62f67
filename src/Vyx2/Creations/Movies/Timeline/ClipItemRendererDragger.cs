/*
 * Runs one drag from start to finish on an object that destroys itself at the end. Activate hides
 * the original clip but leaves it in the row, puts one copy under the pointer and another in the
 * old place, and takes over the press. While isHeld is true, OnDrag and OnFrame move the copy or
 * the timeline, and UpdateVerticalLine turns the position into a sibling index for the line. LetGo
 * ends this phase once, and whether the line is visible at that moment decides between a drop and
 * a return. Dispose runs when the movement ends, gives both copies back to the pool and shows the
 * original again.
 */
using System.Numerics;
using Engine.Tweens;
using Engine.UI;
using Vyx2.Core;
using Vyx2.UI;

namespace Vyx2.Creations;

/// <summary>Drags a copy of a clip with the pointer. A line shows where the clip can be inserted; released elsewhere, it flies back.</summary>
public sealed class ClipItemRendererDragger : Component, IDragHandler, IPressHandler
{
    /// <summary>Angle in degrees by which a dragged clip is tilted.</summary>
    private const float Tilt = 4f;

    private ClipItemRendererDraggerMovement mover = null!;
    private Canvas canvas = null!;
    private IReadOnlyList<ClipItemRenderer> clipRenderers = [];
    private ClipItemRenderer originalClipItemRenderer = null!;
    private TimelineController timelineController = null!;
    /// <summary>
    /// Holds the old place open in the row, and is the target when the dragged copy flies back.
    /// </summary>
    private ClipItemRenderer cloneAtOriginalPos = null!;
    private ClipItemRenderer cloneBeingDragged = null!;
    /// <summary>
    /// Sibling index of the original before the copy and the line joined the row.
    /// UpdateVerticalLine measures against it, so it must not change during a drag.
    /// </summary>
    private int originalIndex;
    private Sequence? scaleSequence;
    /// <summary>
    /// True from TakeOver until LetGo. Movement, scrolling and release do nothing outside that
    /// time.
    /// </summary>
    private bool isHeld;

    private enum ScrollDirection
    {
        Left = 0,
        Right = 1,
    }

    public ClipDragConfig ClipDragConfig { get; set; } = null!;

    /// <summary>The object with the line that shows the new place. It is moved between the clips of the timeline.</summary>
    public RectTransform VerticalLineContainer { get; set; } = null!;

    public RectTransform VerticalLineImage { get; set; } = null!;

    private Transform Row => originalClipItemRenderer.Transform.Parent!;

    /// <summary>
    /// Needs an activator whose EventData is already set, because that press is redirected to this
    /// object.
    /// </summary>
    public void Activate(TimelineController timeline, ClipItemRendererDragActivator activator, IReadOnlyList<ClipItemRenderer> renderers)
    {
        timelineController = timeline;
        clipRenderers = renderers;
        originalClipItemRenderer = activator.ClipItemRenderer;
        originalIndex = originalClipItemRenderer.Transform.SiblingIndex;
        var original = originalClipItemRenderer.RectTransform;
        UIUtility.DuplicateAnchorData(RectTransform, original);
        RectTransform.SetSize(original.Size);
        Transform.Position = original.Position;

        cloneBeingDragged = timeline.CreateCopyOfClipRenderer(originalClipItemRenderer);
        cloneBeingDragged.CloneAppearance(originalClipItemRenderer);
        cloneBeingDragged.Transform.SetParent(Transform);
        cloneBeingDragged.Transform.LocalPosition = Vector3.Zero;
        cloneBeingDragged.IsBeingDragged(true);

        cloneAtOriginalPos = timeline.CreateCopyOfClipRenderer(originalClipItemRenderer);
        cloneAtOriginalPos.CloneAppearance(originalClipItemRenderer);
        cloneAtOriginalPos.Transform.SetParent(Row);
        // Taking the original's index pushes the original one place to the right, so the two are
        // neighbours at originalIndex and originalIndex + 1.
        cloneAtOriginalPos.Transform.SiblingIndex = originalIndex;
        cloneAtOriginalPos.IsClone = true;
        cloneAtOriginalPos.CloneIsBeingDragged(true);

        TakeOver(activator.EventData!);
        // With the same pivot, the position of the line can be compared with that of a clip when
        // the copy flies to it.
        VerticalLineContainer.Pivot = original.Pivot;
        VerticalLineContainer.SetParent(Row);
        UpdateVerticalLine();
        // The original is only switched off. It stays a child of the row and still counts in the
        // sibling indices, which the range in UpdateVerticalLine relies on.
        originalClipItemRenderer.SceneObject.SetActive(false);
        ScaleTo(ClipDragConfig.Scale, Tilt, ClipDragConfig.ScaleDuration);
        VibrationManager.Instance.VibratePop();
    }

    public void OnDragBegan(PointerEvent e)
    {
    }

    public void OnDrag(PointerEvent e)
    {
        if (!isHeld)
            return;

        // The delta is in screen pixels, so both scales are divided out. With a canvas scale of
        // 1.5 and a parent scale of 0.5, 30 pixels become 30 / 0.75 = 40 units.
        RectTransform.AnchoredPosition += e.Delta / (canvas.ScaleFactor * timelineController.Transform.Parent!.LocalScale.X);
        UpdateVerticalLine();
    }

    public void OnDragEnded(PointerEvent e)
    {
    }

    public void OnPointerDown(PointerEvent e)
    {
    }

    public void OnPointerUp(PointerEvent e) => LetGo();

    protected override void OnCreated()
    {
        canvas = this.GetInParents<Canvas>(includeInactive: true)!;
        mover = this.Get<ClipItemRendererDraggerMovement>()!;
        App.Lifecycle.FocusChanged += OnFocusChanged;
    }

    /// <summary>
    /// Scrolls for as long as the pointer rests in an edge area, where no drag events need to
    /// arrive. The left area wins if both apply.
    /// </summary>
    protected override void OnFrame()
    {
        if (!isHeld)
            return;

        if (timelineController.IsMouseOverAutoScrollAreaLeft())
            Scroll(ScrollDirection.Left);
        else if (timelineController.IsMouseOverAutoScrollAreaRight())
            Scroll(ScrollDirection.Right);
    }

    protected override void OnRemoved()
    {
        App.Lifecycle.FocusChanged -= OnFocusChanged;
        scaleSequence?.Kill();
    }

    /// <summary>Redirects the press from the original clip to this copy, which then follows the pointer without a minimum distance.</summary>
    private void TakeOver(PointerEvent press)
    {
        press.Pressed = SceneObject;
        press.Dragged = SceneObject;
        press.UsesDragThreshold = false;
        isHeld = true;
    }

    /// <summary>
    /// Gaining and losing focus both release the clip, since a release of the button may go
    /// unnoticed while another window is active.
    /// </summary>
    private void OnFocusChanged(bool hasFocus) => LetGo();

    private void Scroll(ScrollDirection direction)
    {
        timelineController.Scroll((direction == ScrollDirection.Left ? -1f : 1f) * ClipDragConfig.ScrollSpeed * App.Clock.DeltaTime);
        // The clips have moved under a resting copy, so the nearest one may now be another.
        UpdateVerticalLine();
    }

    /// <summary>Shows the line at the new place. It is hidden beside the clip's old place, where a drop would change nothing.</summary>
    private void UpdateVerticalLine()
    {
        var nearest = clipRenderers.MinBy(renderer => Vector2.DistanceSquared(Flat(renderer.Transform.Position), Flat(Transform.Position)))!;
        var nearestIndex = nearest.Transform.SiblingIndex;
        // Counts as if the line were not in the row, because moving it takes it out of its old
        // place first. With the line at 1 and the nearest clip at 4 this gives 3, and 4 if that
        // clip lies to the left of the copy. With the line at 6 it gives 4 or 5.
        var index = VerticalLineContainer.SiblingIndex < nearestIndex ? nearestIndex - 1 : nearestIndex;
        if (nearest.Transform.Position.X < Transform.Position.X)
            index++;

        VerticalLineContainer.SiblingIndex = index;
        // The copy in the old place and the hidden original take up two indices, so three places
        // mean no change: before, between and after them. With originalIndex 2 the line is hidden
        // at 2, 3 and 4, and can show from 1 downwards and from 5 upwards.
        VerticalLineContainer.SceneObject.SetActive(timelineController.IsMouseOverDropClipArea() && (index < originalIndex || index > originalIndex + 2));

        static Vector2 Flat(Vector3 position) => new(position.X, position.Y);
    }

    /// <summary>
    /// Reached from the release of the pointer and from a change of focus. The check of isHeld lets
    /// only the first one start a movement.
    /// </summary>
    private void LetGo()
    {
        if (!isHeld)
            return;

        isHeld = false;
        // Must be read before the line is switched off below. It is false if UpdateVerticalLine
        // has hidden the container, so a release outside the drop area or beside the old place
        // leads to a return.
        var isDropped = VerticalLineImage.SceneObject.ActiveInHierarchy;
        if (isDropped)
            GoToNewPosition();
        else
            mover.GoToPosition(cloneAtOriginalPos.RectTransform, ClipDragConfig.MovementDuration, Dispose);

        VerticalLineImage.SceneObject.SetActive(false);
        ScaleTo(1f, tilt: 0f, ClipDragConfig.MovementDuration);
        // Called after GoToNewPosition has given the original its new sibling index.
        if (isDropped)
            timelineController.OnClipChangedPosition(originalClipItemRenderer);
    }

    /// <summary>
    /// The old place shrinks while the line's container widens to the size of the clip, so the
    /// neighbours slide over gradually. The mover reads the container's position in each frame and
    /// so follows it while the layout shifts.
    /// </summary>
    private void GoToNewPosition()
    {
        var duration = ClipDragConfig.MovementDuration;
        var fullSize = cloneAtOriginalPos.RectTransform.Size;
        originalClipItemRenderer.Transform.SiblingIndex = VerticalLineContainer.SiblingIndex;
        cloneAtOriginalPos.RectTransform.TweenSizeDelta(Vector2.Zero, duration).SetEase(Ease.InOutSine);
        mover.GoToPosition(VerticalLineContainer, duration, Dispose);
        VerticalLineContainer.TweenSizeDelta(fullSize, duration).SetEase(Ease.InOutSine);
    }

    private void ScaleTo(float scale, float tilt, float seconds)
    {
        // Stops the earlier sequence, so that growing and shrinking do not both set the scale when
        // a clip is released early.
        scaleSequence?.Kill();
        scaleSequence = new Sequence();
        scaleSequence.Append(Transform.TweenScale(scale, seconds).SetEase(Ease.InOutSine));
        // Join runs the tilt alongside the scaling instead of after it.
        scaleSequence.Join(Transform.TweenLocalEuler(new Vector3(0f, 0f, tilt), seconds).SetEase(Ease.InOutSine));
    }

    /// <summary>
    /// Called by the mover on arrival, for a drop as well as for a return.
    /// </summary>
    private void Dispose()
    {
        originalClipItemRenderer.SceneObject.SetActive(true);
        cloneAtOriginalPos.IsClone = false;
        cloneAtOriginalPos.CloneIsBeingDragged(false);
        cloneBeingDragged.IsBeingDragged(false);
        foreach (var clone in new[] { cloneAtOriginalPos, cloneBeingDragged })
        {
            // After a drop the copy in the old place may still have a tween towards size zero,
            // which would overwrite the size set below.
            App.Tweens.Kill(clone.RectTransform);
            timelineController.PutCopyOfItemRendererBackIntoPool(clone);
            clone.RectTransform.SetSize(originalClipItemRenderer.RectTransform.Size);
            (clone.Transform.LocalScale, clone.Transform.LocalRotation) = (Vector3.One, Quaternion.Identity);
        }

        // The line's container was moved into the row, so it does not disappear with this object
        // and is destroyed separately.
        VerticalLineContainer.SceneObject.Destroy();
        SceneObject.Destroy();
    }
}
