/*
 * Tests the handles that move, stretch and turn a picture by driving them with the scripted
 * pointer. The constructor builds a 1000 by 1000 overlay screen with a picture turned by 30
 * degrees, so a handle's place inside the picture differs from its direction on the screen. Each
 * test adds one handle, gives it the transform to change where it needs one, and compares the
 * transforms after the drag.
 */
using System.Numerics;
using Engine.UI;
using Zephra.UI;

namespace Zephra.Tests.UI;

/// <summary>A picture in the middle of the screen, with a handle 100 pixels from its own middle.</summary>
public sealed class HandleTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly Image picture;

    public HandleTests()
    {
        runtime.Screen.Resize(1000, 1000);
        var canvas = new SceneObject("canvas").AddComponent<Canvas>();
        canvas.Mode = CanvasMode.Overlay;
        picture = Add<Image>("picture", canvas.Transform);
        picture.Transform.LocalEuler = new Vector3(0f, 0f, 30f);
    }

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void A_move_handle_keeps_its_distance_from_the_pointer()
    {
        var handle = AddHandle<DragHandler>(Vector2.Zero);
        var begun = 0;
        // Adding place + 1 checks two things in one number: a single call with place 0 gives 1,
        // while a second such call would give 2.
        handle.BeginDrag += (place, _) => begun += place + 1;
        var before = handle.Transform.Position;

        Script.Pointer.PressAt(new Vector2(520f, 510f)).DragBy(80f, 0f).DragBy(0f, -40f).Release();

        Assert.Equal(1, begun);
        // The pointer is pressed 20 and 10 pixels off the handle's middle and travels (80, -40),
        // but the handle follows by (60, -40): the first 20 pixels don't move it.
        AssertNear(before + new Vector3(60f, -40f, 0f), handle.Transform.Position);
    }

    [Fact]
    public void A_resize_handle_stretches_along_the_picture_and_never_turns_it_inside_out()
    {
        var handle = AddHandle<ResizeHandler>(new Vector2(100f, 0f));
        handle.ResizableTransform = picture.Transform;
        var along = ScriptedPointer.PlaceOf(handle.SceneObject) - new Vector2(500f);

        var hand = Script.Pointer.PressOn(handle).MoveTo(new Vector2(500f) + along * 1.5f).MoveTo(new Vector2(500f) + along * 2f);
        AssertNear(new Vector3(2f, 1f, 1f), picture.Transform.LocalScale);
        // The handle is a child of the stretched picture, so it takes the inverse scale, 1 / 2, to
        // keep its own shape.
        AssertNear(new Vector3(0.5f, 1f, 1f), handle.Transform.LocalScale);

        // The opposite side of the middle would mean a negative scale; the last valid one, 2,
        // stays instead.
        hand.MoveTo(new Vector2(500f) - along);
        AssertNear(new Vector3(2f, 1f, 1f), picture.Transform.LocalScale);
    }

    [Fact]
    public void A_turn_handle_goes_on_from_where_the_picture_stands()
    {
        var handle = AddHandle<RotateHandler>(new Vector2(0f, 100f));
        handle.RotatableTransform = picture.Transform;
        var up = ScriptedPointer.PlaceOf(handle.SceneObject) - new Vector2(500f);

        // Moving outwards on the same line turns nothing. The second place is the first direction
        // turned by 90 degrees, so the picture ends at 30 + 90 = 120.
        Script.Pointer.PressOn(handle).MoveTo(new Vector2(500f) + up * 1.5f).MoveTo(new Vector2(500f - up.Y, 500f + up.X));

        Assert.Equal(120f, picture.Transform.Euler.Z, 2);
    }

    private static T Add<T>(string name, Transform parent)
        where T : Component, new() => new SceneObject(name, parent, rect: true).AddComponent<T>();

    private static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.01f, $"{actual} instead of {expected}");

    private T AddHandle<T>(Vector2 place)
        where T : UIBaseHandler, new()
    {
        var handle = Add<Image>("handle", picture.Transform);
        handle.RectTransform.AnchoredPosition = place;
        var added = handle.SceneObject.AddComponent<T>();
        // Lets a frame pass with the handle in place before the test presses it.
        Script.RunFrames();
        return added;
    }
}
