/*
 * Checks the camera template that rooms load: taps, flings, zoom limits, room bounds and whom the
 * view follows. Tests steer it by fed mouse input and by events on the shared bus, and Enter
 * publishes the events of a loaded room and a spawned avatar that the cameras start from. The
 * constructor binds the tap counter before it calls Enter, and a test may call Enter again with
 * other bounds.
 */
using System.Numerics;
using Engine;
using Vyx2.Hud;
using Vyx2.Rooms;
using Zephra.Core;

namespace EndToEnd.Rooms;

/// <summary>The cameras that rooms carry, over an empty floor.</summary>
public sealed class RoomCameraTests : CameraFixture
{
    /// <summary>
    /// Not centred: y runs from -10 to 12, so mixing up the two edges would show.
    /// </summary>
    private static readonly Rect Bounds = new(-16f, -10f, 32f, 22f);

    private readonly Transform avatar;
    private int taps;

    public RoomCameraTests()
    {
        avatar = new SceneObject("avatar").Transform;
        App.Resources.Load<SceneObject>("templates/room_cameras").Instantiate();
        avatar.LocalEuler = new Vector3(0f, -45f, 0f);
        EventBus.Instance.BindToEvent<CameraControllerEvent>(e => taps += e.Type == CameraControllerEventType.Tapped ? 1 : 0);
        Enter(Bounds);
    }

    private Vector3 Chest => avatar.Position + Vector3.UnitY;

    /// <summary>
    /// For a view tilted 30 degrees down, twice the height equals the length of the view line to
    /// the floor, because the sine of 30 degrees is 0.5.
    /// </summary>
    private static float Distance => Camera.Transform.Position.Y * 2f;

    [Fact]
    public void A_click_is_one_tap_and_a_drag_none_and_keeps_the_floor_under_the_pointer()
    {
        Point(Middle);
        Click();
        var held = FloorAt(Middle);

        // 200 pixels over 20 frames is slow enough that the view does not slide on after release;
        // otherwise the held point would have left its place half a second later.
        Drag(new Vector2(200f, -90f), frames: 20);
        Press(down: false);
        Wait(0.5);

        Assert.Equal(1, taps);
        AssertSeenAt(Middle + new Vector2(200f, -90f), held);
    }

    [Fact]
    public void A_fling_slides_on_until_the_next_press()
    {
        // 75 pixels a frame makes a fling. The slide gets two frames before the press has to stop
        // it.
        Drag(new Vector2(300f, 0f), frames: 4);
        Press(down: false);
        var released = Camera.Transform.Position;
        Wait(0.04);
        Press();
        Wait(0.02);
        var stopped = Camera.Transform.Position;
        Wait(0.5);

        Assert.True(Vector3.Distance(released, stopped) > 0.5f);
        // The button stays down, and the position must be exactly the same half a second later.
        Assert.Equal(stopped, Camera.Transform.Position);
    }

    [Fact]
    public void The_wheel_zooms_about_the_pointer_up_to_both_limits()
    {
        var pointer = new Vector2(900f, 300f);
        Point(pointer);
        var held = FloorAt(pointer);

        TurnWheel(1f, times: 10);
        // Both runs have more turns than needed, so the distance rests on the near limit of 100
        // and then the far limit of 260.
        Assert.Equal(100f, Distance, 0.5f);
        AssertSeenAt(pointer, held);

        TurnWheel(-1f, times: 20);
        Assert.Equal(260f, Distance, 0.5f);
    }

    [Theory]
    [InlineData(1, 1, 0, false)]
    [InlineData(-1, 1, 20, false)]
    [InlineData(1, -1, 20, true)]
    [InlineData(-1, -1, 0, true)]
    public void The_view_stays_within_the_room_whichever_edge_its_bounds_are_given_by(int across, int up, int notchesOut, bool hangsFromTop)
    {
        // The changed form starts at y = 12 with height -22 and so covers the same -10 to 12.
        Enter(hangsFromTop ? Bounds with { Y = Bounds.YMax, Height = -Bounds.Height } : Bounds);
        TurnWheel(-1f, notchesOut);
        for (var pull = 0; pull < 6; pull++)
        {
            Drag(new Vector2(across * 600f, up * 340f), frames: 5);
            Press(down: false);
            Wait(0.3);
            // Checked after each pull, so leaving the bounds on the way to a corner is noticed
            // too.
            AssertViewWithin(Bounds);
        }

        // Proves that the pulls really moved the view. A camera that stood still would pass the
        // bounds check as well.
        Assert.True(Vector2.Distance(Middle, Camera.WorldToScreen(Chest).AsVector2()) > 250f);
    }

    [Fact]
    public void The_camera_follows_the_player_then_a_friend_and_goes_back_to_make_room_for_a_shop()
    {
        avatar.Position = new Vector3(3f, 0f, 1f);
        Wait(4);
        AssertSeenAt(Middle, Chest);

        var friend = new SceneObject("friend").Transform;
        friend.Position = new Vector3(-2f, 0f, -3f);
        EventBus.Instance.Publish(new OffScreenIndicatorEvent(OffScreenIndicatorEventType.Clicked, friend));
        Wait(4);
        AssertSeenAt(Middle, friend.Position + Vector3.UnitY);

        EventBus.Instance.Publish(new CameraBehaviourEvent(CameraBehaviourEvent.EventType.ChangeTargetPositionOnScreen) { TargetPositionOnScreenX = 0.3f, TargetPositionOnScreenY = 0.55f });
        // The new screen position is published before the switch, so following the player again
        // puts the chest at 0.3 x 1280 = 384 and 0.55 x 720 = 396 pixels.
        EventBus.Instance.Publish(new CameraBehaviourEvent(CameraBehaviourEvent.EventType.SwitchToFollowAvatarCamera));
        Wait(4);
        AssertSeenAt(new Vector2(0.3f * 1280f, 0.55f * 720f), Chest);
    }

    [Theory]
    [InlineData(OffScreenIndicatorEventType.Clicked)]
    [InlineData(OffScreenIndicatorEventType.FollowObject)]
    public void The_camera_comes_back_to_the_player_when_what_it_followed_is_gone(OffScreenIndicatorEventType how)
    {
        var guest = new SceneObject("guest").Transform;
        guest.Position = new Vector3(-2f, 2f, -3f);
        EventBus.Instance.Publish(new OffScreenIndicatorEvent(how, guest));
        Wait(1);

        // No event tells the camera that the guest is gone, so it has to notice the destroyed
        // target itself and return to the avatar.
        guest.SceneObject.Destroy();
        avatar.Position = new Vector3(3f, 0f, 1f);
        Wait(5);

        AssertSeenAt(Middle, Chest);
    }

    /// <summary>
    /// Bounds come first, then the controlled avatar, then its spawning. The five frames afterwards
    /// let the cameras take up the new state before a test reads it.
    /// </summary>
    private void Enter(Rect bounds)
    {
        EventBus.Instance.Publish(new RoomEvent(RoomEvent.EventType.AllElementsLoaded) { RoomBounds = bounds });
        EventBus.Instance.Publish(new RoomEvent(RoomEvent.EventType.ControlledAvatarLoaded) { ControlledAvatar = avatar });
        EventBus.Instance.Publish(new ChatroomAvatarEvent(ChatroomAvatarEvent.EventType.Spawned) { IsControlledAvatar = true, AvatarSceneObject = avatar.SceneObject });
        Wait(0.1);
    }
}
