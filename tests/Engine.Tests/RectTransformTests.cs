/*
 * Checks how a rectangle follows its parent, 400 wide and 200 high, and what it keeps when it
 * moves to another one. xUnit makes a new instance for each test, so the constructor lays out both
 * afresh. The tests compare world corners read by Corners() with expected ones from the static
 * overload. Within a test the steps build on one another, so their order matters.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class RectTransformTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly RectTransform parent;
    private readonly RectTransform rect;

    public RectTransformTests()
    {
        parent = Rect("parent", null);
        parent.SizeDelta = new Vector2(400f, 200f);
        rect = Rect("rect", parent);
    }

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void Size_and_place_follow_anchors_and_offsets_at_once()
    {
        rect.AnchorMin = new Vector2(0.25f, 0f);
        rect.AnchorMax = new Vector2(0.75f, 1f);
        rect.Pivot = new Vector2(0f, 1f);
        rect.OffsetMin = new Vector2(10f, 20f);
        rect.OffsetMax = new Vector2(-30f, -40f);
        // The parent spans x -200 to 200, so the anchors lie at -100 and 100. Left is -100 + 10 =
        // -90 and right is 100 - 30 = 70, which gives the width 160.
        Assert.Equal(new Vector2(160f, 140f), rect.Size);
        Assert.Equal(Corners(-90f, -80f, 70f, 60f), Corners());

        rect.OffsetMin = new Vector2(0f, 0f);
        Assert.Equal(new Vector2(-30f, -40f), rect.OffsetMax);
        Assert.Equal(Corners(-100f, -100f, 70f, 60f), Corners());

        parent.SizeDelta = new Vector2(800f, 200f);
        Assert.Equal(Corners(-200f, -100f, 170f, 60f), Corners());

        // Written pivots and anchors keep position and size delta, so the rectangle moves.
        var (position, delta) = (rect.AnchoredPosition, rect.SizeDelta);
        rect.Pivot = Vector2.One;
        rect.AnchorMax = new Vector2(0.25f, 1f);
        Assert.Equal((position, delta), (rect.AnchoredPosition, rect.SizeDelta));
        // Both anchors now lie at x -200, so the width is 0 - 30 = -30. The pivot is the right
        // edge, which stays at -200, and left comes out beyond it at -170.
        Assert.Equal(Corners(-170f, -100f, -200f, 60f), Corners());
    }

    [Fact]
    public void A_new_parent_keeps_the_place_in_the_world_or_the_own_values()
    {
        var other = Rect("other", null);
        other.Position = new Vector3(1000f, 0f, 3f);
        other.LocalScale = new Vector3(2f);
        other.LocalEuler = new Vector3(0f, 0f, 90f);
        rect.AnchoredPosition = new Vector2(30f, 40f);
        var before = Corners();

        rect.SetParent(other);
        Assert.All(before.Zip(Corners()), pair => Assert.True(Vector3.Distance(pair.First, pair.Second) < 0.001f));
        Assert.Equal(new Vector3(0.5f), rect.LocalScale);

        rect.SetParent(parent);
        rect.AnchoredPosition3D = new Vector3(30f, 40f, 5f);
        rect.SetParent(other, keepWorldPlacement: false);
        Assert.Equal(new Vector3(30f, 40f, 5f), rect.AnchoredPosition3D);
        // The offset (30, 40, 5) is doubled to (60, 80, 10), turned by 90 degrees to (-80, 60, 10)
        // and added to (1000, 0, 3).
        Assert.True(Vector3.Distance(new Vector3(920f, 60f, 13f), rect.Position) < 0.001f);

        var first = Rect("first", other);
        // An index out of range is clamped: -5 means the front, int.MaxValue the end.
        first.SiblingIndex = -5;
        rect.SiblingIndex = int.MaxValue;
        Assert.Equal([first, rect], other.Children);
    }

    private static RectTransform Rect(string name, Transform? parent) =>
        (RectTransform)new SceneObject(name, parent, rect: true).Transform;

    private static Vector3[] Corners(float left, float bottom, float right, float top) =>
        [new(left, bottom, 0f), new(left, top, 0f), new(right, top, 0f), new(right, bottom, 0f)];

    private Vector3[] Corners()
    {
        var corners = new Vector3[4];
        rect.GetWorldCorners(corners);
        return corners;
    }
}
