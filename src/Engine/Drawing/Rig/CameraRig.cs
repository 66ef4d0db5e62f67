/*
 * Virtual cameras join and leave the list as they are enabled and disabled, and the last entry is
 * current. Each late frame moves only that one, advances the blend, then writes the mixed pose and
 * lens values to the real camera. A change of current camera stores the real camera's state in
 * start and resets blended to 0, from where it climbs to 1.
 */
using System.Numerics;
using Engine.Tweens;

namespace Engine.Drawing;

/// <summary>Moves a real camera to the place of a <see cref="VirtualCamera"/> below this object: the one that was enabled last.</summary>
public sealed class CameraRig : Component
{
    private readonly List<VirtualCamera> enabledCameras = [];
    private VirtualCamera? shown;
    private (Vector3 Offset, Quaternion Rotation, float FieldOfView, float OrthographicSize) start;
    private float blended = 1f;

    public Camera Camera { get; set; } = null!;

    public float BlendSeconds { get; set; } = 0.6f;

    public VirtualCamera? Current => enabledCameras.Count > 0 ? enabledCameras[^1] : null;

    internal void Add(VirtualCamera camera)
    {
        enabledCameras.Add(camera);
        BeginBlend();
    }

    internal void Remove(VirtualCamera camera)
    {
        // Must be read before the removal, which can change Current.
        var wasCurrent = camera == Current;
        enabledCameras.Remove(camera);
        if (wasCurrent)
            BeginBlend();
    }

    internal void EndBlend() => blended = 1f;

    protected override void OnLateFrame()
    {
        if (Current is not { } current)
            return;

        var seconds = App.Clock.DeltaTime;
        shown = current;
        current.Move(seconds);
        // With 0.6 seconds, a frame of 0.15 adds a quarter.
        blended = BlendSeconds > 0f ? MathF.Min(1f, blended + seconds / BlendSeconds) : 1f;
        var share = Easing.Evaluate(Ease.InOutSine, blended);
        var isThere = blended >= 1f;
        // A starting offset of 6 is down to 3 at a share of 0.5, added to wherever the virtual
        // camera is now.
        var position = isThere ? current.Transform.Position : current.Transform.Position + start.Offset * (1f - share);
        var rotation = isThere ? current.Transform.Rotation : Quaternion.Slerp(start.Rotation, current.Transform.Rotation, share);
        if (Camera.Transform.Position != position)
            Camera.Transform.Position = position;
        if (Camera.Transform.Rotation != rotation)
            Camera.Transform.Rotation = rotation;
        if (current.OrthographicSize > 0f)
            Camera.OrthographicSize = isThere ? current.OrthographicSize : Maths.Lerp(start.OrthographicSize, current.OrthographicSize, share);
        Camera.FieldOfView = isThere ? current.FieldOfView : Maths.Lerp(start.FieldOfView, current.FieldOfView, share);
    }

    /// <summary>
    /// Starts a smooth change to the current virtual camera. Only the distance at this moment is
    /// faded out, so the new camera's own movements show at once.
    /// </summary>
    private void BeginBlend()
    {
        // Until a frame has shown a virtual camera, blended stays 1 and the real camera jumps to
        // its place.
        if (shown is null || Current is not { } current || !current.IsAlive() || !Camera.IsAlive())
            return;

        // Taken from the real camera, so a blend interrupted halfway continues from there.
        start = (Camera.Transform.Position - current.Transform.Position, Camera.Transform.Rotation, Camera.FieldOfView, Camera.OrthographicSize);
        blended = 0f;
    }
}
