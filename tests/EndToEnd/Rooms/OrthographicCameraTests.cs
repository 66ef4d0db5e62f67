/*
 * Checks clicking, dragging, zooming and following with the orthographic chatroom camera. The
 * controller reads the fed mouse and touch input and reports clicks through a callback that counts
 * them, while the camera man holds the bounds and the follow state. The constructor gives the
 * camera man its bounds and the controller its target, then steps a few frames and puts the
 * pointer in the middle, so tests start from a settled view.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Input;
using Vyx2;
using Vyx2.Rooms;

namespace EndToEnd.Rooms;

public sealed class OrthographicCameraTests : CameraFixture
{
    private static readonly Rect Bounds = new(-20f, -12f, 40f, 24f);

    private readonly Transform avatar;
    private readonly ChatroomCameraController controller;
    private readonly ChatroomCameraMan cameraMan;
    private int clicks;

    /// <summary>
    /// The avatar is made here and not in a field initialiser, because C# runs those before the
    /// base class has created the runtime.
    /// </summary>
    public OrthographicCameraTests()
    {
        avatar = new SceneObject("avatar").Transform;
        var camera = new SceneObject("camera") { Tag = Camera.MainTag }.AddComponent<Camera>();
        (camera.IsOrthographic, camera.OrthographicSize) = (true, 4f);
        var room = new SceneObject("room");
        room.AddComponent<RoomViewer>();
        cameraMan = room.AddComponent<ChatroomCameraMan>();
        controller = room.AddComponent<ChatroomCameraController>();
        (controller.CameraConfig, controller.ClickCallback) = (ConfigProvider.Instance.CameraControl, _ => clicks++);
        cameraMan.Init(Bounds);
        controller.SetMainTarget(avatar);
        Wait(0.1);
        Point(Middle);
    }

    [Fact]
    public void Only_a_short_press_that_neither_drags_nor_stops_a_slide_is_a_click()
    {
        Press();
        // Holding for 0.3 seconds makes the press too long for a click.
        Wait(0.3);
        Press(down: false);
        Drag(new Vector2(300f, 0f), frames: 5);
        Press(down: false);
        Wait(0.06);
        // The fast drag leaves the view sliding, so this press stops it and does not count; the
        // next one does.
        Click();
        Assert.Equal(0, clicks);

        Click();
        Assert.Equal(1, clicks);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_drag_holds_the_floor_and_ends_at_the_bounds_whichever_edge_they_are_given_by(bool hangFromTop)
    {
        // The second form starts at y = 12 with height -24, which spans the same -12 to 12.
        cameraMan.SetBounds(hangFromTop ? Bounds with { Y = Bounds.YMax, Height = -Bounds.Height } : Bounds);
        var held = FloorAt(Middle);
        Drag(new Vector2(100f, 50f), frames: 10);
        AssertSeenAt(Middle + new Vector2(100f, 50f), held);

        // The button is still down from the drag, so this far jump pulls the view against the
        // bounds.
        Point(new Vector2(9000f, 9000f));
        AssertViewWithin(Bounds);
    }

    [Fact]
    public void Wheel_and_pinch_zoom_about_the_pointer_within_the_limits()
    {
        var pointer = new Vector2(900f, 500f);
        var held = FloorAt(pointer);
        Point(pointer);
        TurnWheel(1f, times: 10);
        // Ten turns would zoom further, so the size rests exactly on its lower limit.
        Assert.Equal(1f, Camera.OrthographicSize);
        AssertSeenAt(pointer, held);

        App.Input.UsesMouse = false;
        for (var step = 0; step < 30; step++)
        {
            var phase = step == 0 ? TouchPhase.Began : TouchPhase.Moved;
            // The fingers start 640 pixels apart and end at 2 x (320 - 290) = 60. That would
            // enlarge the view about tenfold from size 1, so the result stops at the upper limit
            // of 5.
            App.Input.FeedTouch(0, phase, Middle - new Vector2(320f - step * 10f, 0f));
            App.Input.FeedTouch(1, phase, Middle + new Vector2(320f - step * 10f, 0f));
            Wait(0.02);
        }

        Assert.Equal(5f, Camera.OrthographicSize);
    }

    [Fact]
    public void The_camera_rests_until_the_avatar_nears_the_edge_and_lets_go_at_a_drag()
    {
        Click();
        var resting = Camera.Transform.Position;
        avatar.Position = new Vector3(2f, 0f, 2f);
        Wait(1);
        // Exact equality: a small move of the avatar must not shift the camera at all, while the
        // larger one below makes it follow.
        Assert.Equal(resting, Camera.Transform.Position);

        avatar.Position = new Vector3(4f, 0f, 4f);
        Wait(10);
        // The followed point lies 0.7 above the avatar's position.
        AssertSeenAt(Middle, avatar.Position + new Vector3(0f, 0.7f, 0f));

        Drag(new Vector2(100f, 0f), frames: 5);
        Assert.Equal(ChatroomCameraMan.FollowState.None, cameraMan.State);
    }
}
