/*
 * Eases a camera from its current view to one part of the avatar. UpdateReferencePointsForScreen
 * must run first, because it records the focus points, offset and size from which later
 * destinations are scaled; until then a focus call moves nothing. Each focus method sets a
 * destination and then starts the tween, which records the camera's present view as its start and
 * enables the component. OnFrame blends between the two views and disables the component when the
 * time is up.
 */
using System.Numerics;
using Engine.Drawing;

namespace Vyx2.Avatars;

/// <summary>Moves a camera smoothly to a part of the avatar, which takes the place of the whole. Enabled only during the movement.</summary>
public sealed class PreviewCameraController : Component
{
    private static readonly StaticState<PreviewCameraController?> Only = new(() => null);

    private PreviewCameraFocusPoints? focusPoints;
    private Vector3 offset;
    private float referenceSize;
    private Curve? curve;
    private (double Time, Vector3 Position, float Size) start;

    public static PreviewCameraController Instance => Only.Value = Only.Value.OrNull() ?? Create();

    public Camera? TargetCamera { get; private set; }

    public Vector3 Destination { get; private set; }

    public float DestinationOrthographicSize { get; private set; }

    /// <summary>The position from which the camera shows the whole avatar.</summary>
    public Vector3 NormalCameraPosition { get; private set; }

    private static AvatarCustomizerCameraConfig Config => AvatarCustomizerCameraConfig.Instance;

    /// <summary>Stores the camera's current view as the one that shows the whole avatar.</summary>
    public void UpdateReferencePointsForScreen(Camera targetCamera, PreviewCameraFocusPoints points)
    {
        focusPoints = points;
        NormalCameraPosition = targetCamera.Transform.Position;
        referenceSize = targetCamera.OrthographicSize;
        offset = NormalCameraPosition - points.FullBody.Position;
    }

    public void FocusOnFace(Camera focusCamera)
    {
        SetToClosestDestination();
        StartTweening(focusCamera);
    }

    public void FocusOnHair(Camera focusCamera) => FocusOnBody(focusCamera);

    public void FocusOnBody(Camera focusCamera)
    {
        SetDestination(focusPoints?.FullBody, Config.BodyOrthograpicSize, Config.BodyAnimationCurve);
        StartTweening(focusCamera);
    }

    public void FocusOnHands(Camera focusCamera)
    {
        SetDestination(focusPoints?.Hands, Config.HandsOrthograpicSize, Config.FaceAnimationCurve);
        StartTweening(focusCamera);
    }

    public void FocusOnShoes(Camera focusCamera)
    {
        SetDestination(focusPoints?.Feet, Config.LowerBodyOrthograpicSize, Config.LowerBodyAnimationCurve);
        StartTweening(focusCamera);
    }

    /// <summary>
    /// Sets the destination for the face without starting a movement, so the camera stays where it
    /// is until a tween starts.
    /// </summary>
    public void SetToClosestDestination() => SetDestination(focusPoints?.Face, Config.FaceOrthograpicSize, Config.FaceAnimationCurve);

    public void StopTweening() => Enabled = false;

    protected override void OnFrame()
    {
        if (!TargetCamera.IsAlive())
            return;

        var time = (float)(App.Clock.Time - start.Time) / Config.TweenDuration;
        var part = Maths.Clamp01(curve?.Evaluate(time) ?? time);
        // Must come before the next two lines, which read it. Once time reaches 1 they take the
        // exact destination, whatever value the curve ends on.
        Enabled = time < 1f;
        TargetCamera.Transform.Position = Enabled ? Vector3.Lerp(start.Position, Destination, part) : Destination;
        TargetCamera.OrthographicSize = Enabled ? Maths.Lerp(start.Size, DestinationOrthographicSize, part) : DestinationOrthographicSize;
    }

    private static PreviewCameraController Create()
    {
        var controller = new SceneObject(nameof(PreviewCameraController)).AddComponent<PreviewCameraController>();
        controller.StopTweening();
        return controller;
    }

    private void SetDestination(Transform? point, float size, Curve? way)
    {
        if (point.IsAlive())
        {
            // The offset shrinks with the view size, which keeps the point at the same relative
            // place in the orthographic view. With a reference size of 5 and a size of 2, the
            // camera stands at 0.4 of the recorded offset from the point. Without a living point,
            // the previous destination stays.
            Destination = point.Position + offset * (size / referenceSize);
            DestinationOrthographicSize = size;
            curve = way;
        }
    }

    private void StartTweening(Camera camera)
    {
        if (!focusPoints.IsAlive())
            return;

        TargetCamera = camera;
        // Starting from the camera's present view lets a new movement take over from an unfinished
        // one without a jump.
        start = (App.Clock.Time, camera.Transform.Position, camera.OrthographicSize);
        Enabled = true;
    }
}
