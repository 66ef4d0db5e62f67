/*
 * Gives camera tests a 1280 x 720 screen, simulated mouse input and checks that relate screen
 * points to the scene. The constructor sets up the event bus and behaviour manager, and derived
 * tests then add their own camera, which the helpers find as the stage's main camera. Input
 * helpers feed a change and then step the loop, so the cameras have seen it when the helper
 * returns. Dispose fails the test if an exception was logged, even when its own assertions passed.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Vyx2;
using Zephra.Core;
using Zephra.Tests;

namespace EndToEnd.Rooms;

/// <summary>A wide window and a mouse.</summary>
public abstract class CameraFixture : IDisposable
{
    protected static readonly Vector2 Middle = new(640f, 360f);

    private readonly Runtime runtime = new(new RuntimeOptions().WithGameNames());
    private readonly RecordingLog log = RecordingLog.Install();

    protected CameraFixture()
    {
        _ = new EventBus();
        new SceneObject("behaviours").AddComponent<BehaviourManager>();
        App.Screen.Resize(1280, 720);
    }

    protected static Camera Camera => App.Stage.MainCamera!;

    public void Dispose()
    {
        runtime.Dispose();
        Assert.Empty(log.Exceptions);
    }

    /// <summary>
    /// Steps 0.02 seconds at a time and rounds up: 0.02 is one frame, 0.3 is 15.
    /// </summary>
    protected static void Wait(double seconds)
    {
        for (var frame = 0; frame < seconds * 50; frame++)
            App.Loop.Step(0.02);
    }

    protected static void Point(Vector2 place)
    {
        App.Input.FeedMouse(place);
        Wait(0.02);
    }

    protected static void Press(bool down = true)
    {
        App.Input.FeedButton(0, down);
        Wait(0.02);
    }

    protected static void Click()
    {
        Press();
        Press(down: false);
    }

    /// <summary>From the middle, without letting go.</summary>
    protected static void Drag(Vector2 way, int frames)
    {
        Point(Middle);
        Press();
        for (var frame = 1; frame <= frames; frame++)
            Point(Middle + way * frame / frames);
    }

    protected static void TurnWheel(float notches, int times = 1)
    {
        for (var turn = 0; turn < times; turn++)
        {
            App.Input.FeedWheel(new Vector2(0f, notches));
            Wait(0.04);
        }
    }

    /// <summary>
    /// Follows the ray through a screen point to the plane at height 0, giving the floor point
    /// shown there.
    /// </summary>
    protected static Vector3 FloorAt(Vector2 place)
    {
        var ray = Camera.ScreenRay(place);
        return ray.At(ray.DistanceToPlane(Vector3.Zero, Vector3.UnitY));
    }

    protected static void AssertSeenAt(Vector2 place, Vector3 point, float pixels = 2f) =>
        Assert.InRange(Vector2.Distance(place, Camera.WorldToScreen(point).AsVector2()), 0f, pixels);

    protected static void AssertViewWithin(Rect bounds)
    {
        var view = Camera.Transform;
        foreach (var corner in new[] { Vector2.Zero, Vector2.UnitX, Vector2.UnitY, Vector2.One })
        {
            var ray = Camera.ScreenRay(corner * App.Screen.Size);
            // Expresses the corner's point in the camera's right and up axes. It is turned as a
            // direction, so it is measured from the world origin and not from the camera; the
            // bounds are meant in those axes.
            var seen = view.WorldToLocalDirection(ray.At(ray.DistanceToPlane(Vector3.Zero, view.Forward)));
            Assert.InRange(seen.X, bounds.XMin - 0.1f, bounds.XMax + 0.1f);
            Assert.InRange(seen.Y, bounds.YMin - 0.1f, bounds.YMax + 0.1f);
        }
    }
}
