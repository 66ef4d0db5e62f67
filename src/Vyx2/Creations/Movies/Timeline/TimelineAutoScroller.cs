/*
 * Moves the content of the scroll view a little in each frame until the target is in view. Events
 * of the TimelineController choose the target through Begin, and Enabled serves as the switch:
 * Begin turns it on, and a press, a lost target or the end of the movement turns it off. A
 * selected clip is followed until the distance is negligible, but a growing row for a fixed time.
 */
using System.Numerics;
using Engine.UI;
using Vyx2.Rooms;

namespace Vyx2.Creations;

/// <summary>Scrolls the timeline to the selected clip, or to its end after a new clip was added, until the player presses somewhere.</summary>
public sealed class TimelineAutoScroller : Component
{
    private const float Velocity = 10f;
    /// <summary>
    /// In seconds, and longer than the 0.3 seconds in which a clip changes its width.
    /// </summary>
    private const double TimerWhileGrowing = 1.0;
    private const float DistanceThresholdForDisabling = 0.01f;

    /// <summary>
    /// Both arrays are filled anew by FindDestination and kept only to avoid allocating in each
    /// frame.
    /// </summary>
    private readonly Vector3[] itemRendererCorners = new Vector3[4];
    private readonly Vector3[] scrollviewCorners = new Vector3[4];
    private TimelineController timelineController = null!;
    private RectTransform? target;
    private double startTweeningTime;
    private bool isGrowing;

    public ScrollView ClipsScrollView { get; set; } = null!;

    /// <summary>The button for a new clip, at the end of the row.</summary>
    public RectTransform AddNewClipButton { get; set; } = null!;

    public void HandleMouseDown() => Enabled = false;

    protected override void OnCreated()
    {
        Enabled = false;
        timelineController = this.Get<TimelineController>()!;
        timelineController.NewClipCreated += OnNewClipCreated;
        timelineController.ClipItemSelected += OnClipItemSelected;
        timelineController.ClipLengthChanged += OnClipLengthChanged;
        this.Listen<CameraControllerEvent>(HandleCameraControllerEvent);
    }

    protected override void OnFrame()
    {
        var content = ClipsScrollView.Content!;
        // The target can be destroyed during the movement, for example when its clip is deleted.
        if (!target.IsAlive())
        {
            Enabled = false;
            return;
        }

        var destination = FindDestination(content, target);
        // Covers a share of the remaining distance, so the movement slows down near its end. At 60
        // frames per second the share is 10 / 60, about 17 percent. The clamp keeps frames longer
        // than 0.1 seconds from overshooting.
        content.Position = Vector3.Lerp(content.Position, destination, Maths.Clamp01(App.Clock.DeltaTime * Velocity));
        // While something grows, the target may be in view now and stick out a moment later, so a
        // small distance is no reason to stop and only the time counts.
        Enabled = isGrowing
            ? App.Clock.Time <= startTweeningTime + TimerWhileGrowing
            : Vector3.Distance(content.Position, destination) >= DistanceThresholdForDisabling;
    }

    protected override void OnRemoved()
    {
        timelineController.NewClipCreated -= OnNewClipCreated;
        timelineController.ClipItemSelected -= OnClipItemSelected;
        timelineController.ClipLengthChanged -= OnClipLengthChanged;
    }

    private void OnNewClipCreated() => Begin(AddNewClipButton, isGrowing: true);

    private void OnClipItemSelected(ClipItemRenderer renderer) => Begin(renderer.GetLayoutRect(), isGrowing: false);

    private void OnClipLengthChanged(ClipItemRenderer renderer) => Begin(renderer.GetLayoutRect(), isGrowing: true);

    /// <summary>
    /// A later call replaces the target and restarts the time, so repeated changes of length keep
    /// the scrolling going.
    /// </summary>
    private void Begin(RectTransform newTarget, bool isGrowing)
    {
        target = newTarget;
        this.isGrowing = isGrowing;
        startTweeningTime = App.Clock.Time;
        Enabled = true;
    }

    private void HandleCameraControllerEvent(CameraControllerEvent e)
    {
        if (e.Type == CameraControllerEventType.MouseDown)
            HandleMouseDown();
    }

    /// <summary>
    /// Gives the smallest horizontal shift that brings the target into view, or the present
    /// position if it is there already. With a viewport from 0 to 800 and a clip from 750 to 900,
    /// hiddenRight is 100 and the content moves by -100. If both sides stick out, the left edge is
    /// aligned.
    /// </summary>
    private Vector3 FindDestination(RectTransform content, RectTransform shown)
    {
        shown.GetWorldCorners(itemRendererCorners);
        ClipsScrollView.Viewport.GetWorldCorners(scrollviewCorners);
        var hiddenLeft = scrollviewCorners[0].X - itemRendererCorners[0].X;
        var hiddenRight = itemRendererCorners[2].X - scrollviewCorners[2].X;
        var shift = hiddenLeft > 0f ? hiddenLeft : hiddenRight > 0f ? -hiddenRight : 0f;
        return content.Position + new Vector3(shift, 0f, 0f);
    }
}
