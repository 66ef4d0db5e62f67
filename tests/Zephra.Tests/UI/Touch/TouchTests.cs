/*
 * Exercises touching, dragging and swiping of things in the world, with a scripted mouse or
 * fingers as input. The constructor sets up a square screen and an orthographic main camera at z =
 * -10. Most tests add things with a box collider, let their events write into the shared list of
 * heard lines, and compare that list with the expected order. Some switch the touch manager off
 * for a while so that a release goes unnoticed.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Physics;
using Engine.UI;
using Zephra.UI;

namespace Zephra.Tests.UI;

/// <summary>The world is seen by a camera in which a unit is 100 pixels, and its origin is the middle of the screen.</summary>
public sealed class TouchTests : IDisposable
{
    private readonly Runtime runtime = new();
    /// <summary>
    /// Field initializers run in the order they are written, so the runtime already exists when
    /// this scene object is made.
    /// </summary>
    private readonly Camera camera = new SceneObject("eye") { Tag = Camera.MainTag }.AddComponent<Camera>();
    private readonly List<string> heard = [];

    public TouchTests()
    {
        runtime.Screen.Resize(1000, 1000);
        camera.IsOrthographic = true;
        camera.Transform.Position = new Vector3(0f, 0f, -10f);
    }

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void A_thing_is_dragged_by_the_point_where_it_was_touched()
    {
        var ball = Add<TouchableDraggable>("ball", new Vector3(1f, 1f, 3f));
        ball.DragEnabled = true;
        ball.OnDragRelease += _ => heard.Add("let go");
        ball.OnTouchUp += (_, _) => heard.Add("up");

        // The ball's middle is at pixel (600, 600) and the touch is 20 pixels off in both
        // directions. The ball must move by the pointer's way, (-3, 1) units, without jumping to
        // the pointer, and keep its depth of 3.
        var hand = Script.Pointer.PressAt(new Vector2(620f, 580f)).DragBy(-300f, 100f);
        Assert.True(Vector3.Distance(new Vector3(-2f, 2f, 3f), ball.Transform.Position) < 1e-3f);
        Assert.True(Vector3.Distance(new Vector3(-3f, 1f, 0f), ball.DragDelta) < 1e-3f);

        hand.Release();
        Script.RunFrames();
        // The touch ends before the drag does, so "up" comes ahead of "let go".
        Assert.Equal((false, "up, let go"), (ball.IsDragging, string.Join(", ", heard)));

        hand.MoveTo(new Vector2(500f));
        ball.ReturnToPreDragPosition();
        Assert.Equal(new Vector3(1f, 1f, 3f), ball.Transform.Position);
    }

    [Fact]
    public void A_finger_that_vanishes_leaves_its_thing_free_for_the_next()
    {
        runtime.Input.UsesMouse = false;
        var button = Add<Touchable>("button", Vector3.Zero);
        TouchManager.Instance!.OnUp += _ => heard.Add("any up");
        Script.Finger(1).PressAt(new Vector2(500f));
        Assert.Equal(1, button.CurTouch?.FingerId);

        // While the manager is off it can't see the finger leave. Once on again it finds the
        // finger gone and cancels the touch, which raises neither the thing's up event nor the
        // manager's.
        TouchManager.Instance.IsEnabled = false;
        Script.Finger(1).Release();
        Script.RunFrames();
        TouchManager.Instance.IsEnabled = true;
        Script.RunFrames();
        Assert.Equal(["button down", "button cancelled"], heard);

        // A normal release tells the thing first and the manager's listeners afterwards.
        Script.Finger(2).PressAt(new Vector2(500f)).Release();
        Assert.Equal(["button down", "button up", "any up"], heard[2..]);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_thing_is_let_go_whose_release_nobody_saw(bool usesMouse)
    {
        runtime.Input.UsesMouse = usesMouse;
        var ball = Add<TouchableDraggable>("ball", Vector3.Zero);
        ball.DragEnabled = true;
        var hand = (usesMouse ? Script.Pointer : Script.Finger(1)).PressAt(new Vector2(500f));
        Assert.True(ball.IsDragging);

        TouchManager.Instance!.IsEnabled = false;
        hand.Release();
        TouchManager.Instance.IsEnabled = true;
        Script.RunFrames(2);

        Assert.False(ball.IsDragging);
    }

    [Fact]
    public void Of_things_above_each_other_the_more_important_one_is_touched_then_the_nearer()
    {
        var far = Add<Touchable>("far", new Vector3(0f, 0f, 5f));
        Add<Touchable>("near", Vector3.Zero);
        // This one is nearest to the camera, but being untouchable it must not block those behind
        // it.
        Add<Touchable>("asleep", new Vector3(0f, 0f, -5f)).IsTouchable = false;
        Click();
        far.Priority = 1;
        Click();

        var other = new SceneObject("other eye").AddComponent<Camera>();
        // The other camera looks away from the far thing, so once that thing belongs to it, its
        // higher priority no longer helps and the near one is hit.
        other.Transform.LocalEuler = new Vector3(0f, 180f, 0f);
        far.CameraSpace = other;
        Click();
        TouchManager.Instance!.SetCameraSpaceEnabled(camera, false);
        // Expected to be silent, because the camera space is disabled. The last click is silent
        // too, since the panel on the canvas covers the middle.
        Click();
        TouchManager.Instance.SetCameraSpaceEnabled(camera, true);

        var canvas = new SceneObject("canvas", rect: true).AddComponent<Canvas>();
        canvas.Camera = camera;
        new SceneObject("panel", canvas.Transform, rect: true).AddComponent<Image>();
        Click();

        Assert.Equal(["near down", "near up", "far down", "far up", "near down", "near up"], heard);
    }

    [Fact]
    public void A_thing_without_a_collider_is_touched_on_all_that_it_consists_of()
    {
        var car = new SceneObject("car");
        car.Transform.LocalScale = new Vector3(2f);
        foreach (var x in (float[])[-1f, 1f])
            new SceneObject("wheel", car.Transform).AddComponent<BoxCollider2D>().Transform.LocalPosition = new Vector3(x, 0f, 0f);
        Listen(car.AddComponent<Touchable>());

        // The scale of 2 puts the right wheel's middle at 2 units and makes it 2 wide, which is
        // 600 to 800 in pixels. So 790 hits and 810 misses, and (500, 610) lies in the gap between
        // the wheels.
        Script.Pointer.ClickAt(new Vector2(790f, 500f)).ClickAt(new Vector2(810f, 500f)).ClickAt(new Vector2(500f, 610f));
        Assert.Equal(["car down", "car up"], heard);
    }

    [Fact]
    public void A_quick_long_way_is_one_swipe()
    {
        runtime.Input.UsesMouse = false;
        Add<Touchable>("anything", Vector3.Zero);
        TouchManager.Instance!.OnSwipe += (_, direction) => heard.Add(direction.ToString());
        Script.Finger(0).PressAt(new Vector2(100f)).MoveTo(new Vector2(140f, 100f));
        Assert.Empty(heard);
        // 40 pixels were too short; now the finger is 60 away on both axes and the tie counts as
        // vertical. Moving on in the same touch gives no second swipe.
        Script.Finger(0).MoveTo(new Vector2(160f)).MoveTo(new Vector2(900f, 100f)).Release();
        Script.Finger(0).PressAt(new Vector2(100f));
        // After this wait the same long way is too slow to be a swipe.
        Script.RunSeconds(0.3);
        Script.Finger(0).MoveTo(new Vector2(900f, 100f));

        Assert.Equal([Vector2.UnitY.ToString()], heard);
    }

    private static void Click() => Script.Pointer.ClickAt(new Vector2(500f));

    private T Add<T>(string name, Vector3 position)
        where T : Touchable, new()
    {
        var thing = new SceneObject(name);
        thing.Transform.Position = position;
        thing.AddComponent<BoxCollider2D>();
        var touchable = thing.AddComponent<T>();
        // Subclasses are left unheard, so a drag test sees just the lines that it adds itself.
        if (typeof(T) == typeof(Touchable))
            Listen(touchable);
        return touchable;
    }

    private void Listen(Touchable touchable)
    {
        touchable.OnTouchDown += _ => heard.Add($"{touchable.Name} down");
        touchable.OnTouchUp += (_, _) => heard.Add($"{touchable.Name} up");
        touchable.OnTouchCancelled += (_, _) => heard.Add($"{touchable.Name} cancelled");
    }
}
