/*
 * Forwards taps and presses to the event bus as CameraControllerEvents. The tap gesture is
 * registered with App.Gestures only while interaction is enabled. OnUpdate looks for presses
 * itself, so a press is published without waiting for the gesture.
 */
using Engine.Input;

namespace Vyx2.Rooms;

/// <summary>Publishes an event for each tap into the world, and one for each press anywhere.</summary>
public sealed class VYX2GestureTap : ZephraBehaviour
{
    private int touchCount;

    public VYX2GestureTap() => TapGesture.Changed += static tap => EventBus.Instance.Publish(new CameraControllerEvent(CameraControllerEventType.Tapped, tap));

    public TapGesture TapGesture { get; } = new();

    public bool InteractionEnabled { get; private set; }

    public void EnableInteraction(bool enable)
    {
        InteractionEnabled = enable;
        if (enable)
            App.Gestures.Add(TapGesture);
        else
            App.Gestures.Remove(TapGesture);
    }

    protected override void OnEnabled() => EnableInteraction(true);

    protected override void OnDisabled() => EnableInteraction(false);

    protected override void OnUpdate()
    {
        if (!InteractionEnabled)
            return;

        var touches = App.Input.Touches.Count;
        // A touch counts only if no finger was down in the last frame, so a finger added to others
        // is not taken for a new press.
        if (App.Input.WasButtonPressed(0) || (touchCount == 0 && touches > 0))
            EventBus.Instance.Publish(new CameraControllerEvent(CameraControllerEventType.MouseDown));
        touchCount = touches;
    }
}
