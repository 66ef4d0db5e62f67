/*
 * Checks the positions and sizes that a ZepLayoutGroup gives to its elements. The constructor
 * builds a canvas with one group on a fresh Runtime; each test sets up the group, adds elements
 * through Add, runs frames so that the layout is worked out, and then reads centres or widths.
 * Changes made after a layout need further frames before they can be read.
 */
using System.Numerics;
using Engine.UI;
using Zephra.UI;

namespace Zephra.Tests.UI;

public sealed class LayoutGroupTests : IDisposable
{
    /// <summary>
    /// Being a field initialiser, this runs before the constructor body, so the runtime exists when
    /// the first SceneObject is made.
    /// </summary>
    private readonly Runtime runtime = new();
    private readonly ZepLayoutGroup group;

    public LayoutGroupTests()
    {
        var canvas = new SceneObject("canvas", rect: true).AddComponent<Canvas>();
        group = new SceneObject("group", canvas.Transform, rect: true).AddComponent<ZepLayoutGroup>();
    }

    public void Dispose() => runtime.Dispose();

    /// <summary>
    /// Row one, from the left: 5 + 100 / 2 = 55, then 5 + 100 + 10 + 25 = 140, then 5 + 100 + 10 +
    /// 50 + 10 + 25 = 200. Row two hangs from the top: 300 - 20 - 25 = 255 and 300 - 20 - 50 - 10 -
    /// 50 = 170. Row three stands 20 above the lower edge with the first element still on top: 20 +
    /// 50 = 70 and 20 + 100 + 10 + 25 = 155.
    /// </summary>
    [Theory]
    [InlineData(LayoutDirection.Horizontal, 400, ChildAlignment.UpperLeft, 5, 15, new float[] { 100, 50, 50 }, new float[] { 55, 140, 200 })]
    [InlineData(LayoutDirection.Vertical, 300, ChildAlignment.UpperLeft, 20, 0, new float[] { 50, 100 }, new float[] { 255, 170 })]
    [InlineData(LayoutDirection.Vertical, 300, ChildAlignment.LowerLeft, 20, 0, new float[] { 50, 100 }, new float[] { 155, 70 })]
    public void Elements_keep_their_sizes_and_stand_where_the_alignment_says(
        LayoutDirection direction, int size, ChildAlignment alignment, int first, int last, float[] sizes, float[] centers)
    {
        group.Direction = direction;
        group.ChildAlignment = alignment;
        group.Spacing = 10f;
        group.Padding = new Padding(first, last, first, last);
        group.RectTransform.SizeDelta = new Vector2(size);
        var elements = sizes.Select(length => Add(length)).ToList();

        Script.RunFrames();

        Assert.Equal(centers, elements.Select(CenterOf));
    }

    [Fact]
    public void Stretching_elements_share_the_room_that_is_left_but_keep_their_smallest_sizes()
    {
        group.RectTransform.SizeDelta = new Vector2(400f);
        Add(100f);
        var one = Add(10f, stretch: 1f);
        var three = Add(10f, stretch: 3f);
        Script.RunFrames();
        // The fixed element leaves 400 - 100 = 300, shared 1 to 3. Below, the smallest size of 120
        // beats the share of 75, and the other element gets the remaining 180 instead of 225.
        Assert.Equal([75f, 225f], [one.RectTransform.Width, three.RectTransform.Width]);

        (one.MinSize, one.UsingMinSize) = (120f, true);
        Script.RunFrames(3);

        Assert.Equal([120f, 180f], [one.RectTransform.Width, three.RectTransform.Width]);
        Assert.True(one.UsingMinSize);
    }

    [Fact]
    public void Free_room_can_lie_between_the_elements_or_go()
    {
        group.RectTransform.SizeDelta = new Vector2(400f);
        var elements = new[] { Add(100f), Add(100f), Add(100f) };
        group.SpaceEvenly = true;
        group.SetDirty();
        Script.RunFrames();
        // Three elements of 100 leave 100 free, which makes two gaps of 50.
        Assert.Equal([50f, 200f, 350f], elements.Select(CenterOf));

        group.SpaceEvenly = false;
        group.FitToElements = true;
        group.Spacing = 10f;
        group.SetDirty();
        Script.RunFrames();
        // Fitted to its elements the group is 3 * 100 + 2 * 10 = 320 wide. An inactive element
        // takes its gap with it, hence 210 below, and there no SetDirty call is needed.
        Assert.Equal(320f, group.RectTransform.Width);

        elements[1].SceneObject.SetActive(false);
        Script.RunFrames();
        Assert.Equal(210f, group.RectTransform.Width);
    }

    [Fact]
    public void A_group_inside_another_pushes_its_neighbours_in_the_same_frame()
    {
        group.RectTransform.SizeDelta = new Vector2(400f);
        var inner = Add(10f);
        var neighbour = Add(50f);
        var innerGroup = inner.SceneObject.AddComponent<ZepLayoutGroup>();
        innerGroup.FitToElements = true;
        Add(80f, parent: inner.Transform);
        Script.RunFrames();
        // The inner group has grown from 10 to its child's 80, so the neighbour's centre is at 80
        // + 25. The second child makes that 100 + 25, and one RunFrames call has to carry the
        // change from the inner group to the outer one.
        Assert.Equal(105f, CenterOf(neighbour));

        Add(20f, parent: inner.Transform);
        Script.RunFrames();

        Assert.Equal(125f, CenterOf(neighbour));
    }

    private ZepLayoutElement Add(float size, float stretch = 0f, Transform? parent = null)
    {
        var element = new SceneObject("element", parent ?? group.Transform, rect: true).AddComponent<ZepLayoutElement>();
        element.RectTransform.SizeDelta = new Vector2(size);
        element.Stretch = stretch;
        return element;
    }

    /// <summary>Counted from the group's left or lower edge.</summary>
    private float CenterOf(ZepLayoutElement element)
    {
        // The direction's number serves as the vector index: 0 is X for horizontal, 1 is Y for
        // vertical. The result holds for direct children of the group, as the local position is
        // set against the group's own area.
        var axis = (int)group.Direction;
        return MathF.Round(element.RectTransform.LocalPosition[axis] - group.RectTransform.Area.Min[axis], 3);
    }
}
