/*
 * Drives the page editor of a running client with fed mouse and key input, and checks where the
 * elements of the page end up. The constructor shows the editor and runs frames until an element
 * is selected. The tests then take grips from the selection's outline, which the helpers turn into
 * screen points through the main camera before they press, move and release there. Fed input takes
 * effect only when the loop steps, so each helper runs frames after feeding, and results are read
 * after those frames.
 */
using System.Numerics;
using Engine;
using Engine.Input;
using Gallery.Pages;
using Vyx2;
using Vyx2.Creations;

namespace EndToEnd.Creations;

/// <summary>The card of the sample creation, pulled about with the pointer.</summary>
public sealed class PageToolTests : IDisposable
{
    private const float Close = 0.03f;
    /// <summary>
    /// Height below which a corner drag is not expected to shrink the card, in the units of
    /// GetGlobalSize.
    /// </summary>
    private const float SmallestSide = 0.2f;

    private readonly Runtime runtime = new(new RuntimeOptions().WithGameNames());
    private readonly UGCSelection selection;
    private readonly UGCManipulator2D manipulator;

    public PageToolTests()
    {
        runtime.Screen.Resize(1280, 720);
        PageEditorPage.Show();
        // The selection fills some frames after the page is shown, so both fields can be read only
        // once this wait is over.
        Finish(App.Loop.Until(() => UGCElementsEditor.EditorInstance?.Selection.GetSelectedElement() is not null));
        (selection, manipulator) = (UGCElementsEditor.EditorInstance!.Selection, UGCElementsEditor.EditorInstance.Manipulator);
        Step(30);
    }

    /// <summary>
    /// Read afresh on each use, so it follows the selection: after a click on the bench it is the
    /// bench. A test that needs the first element afterwards keeps it in a local.
    /// </summary>
    private UGCElement Card => selection.GetSelectedElement()!;

    public void Dispose() => runtime.Dispose();

    [Theory]
    [InlineData(0.5f, false)]
    [InlineData(1.3f, true)]
    [InlineData(0f, false)]
    public void A_corner_scales_evenly_and_leaves_the_opposite_one_where_it_is(float wanted, bool isFlipped)
    {
        // Flipped before anything is measured, so that size and corner below belong to the flipped
        // card.
        if (isFlipped)
            manipulator.Flip();
        Step();
        var (size, corner) = (Card.GetGlobalSize(), selection.Outline.BottomLeft);
        // The floor holds for the height and sets the scale of both sides. A card 4 high that is
        // dragged to 0 is expected at 0.2 / 4 = 0.05 of its width and height.
        var scale = MathF.Max(wanted, SmallestSide / size.Y);

        // The way is a share of the diagonal: 0.5 goes half of it back towards the fixed corner,
        // 1.3 goes 0.3 of it outwards, and 0 ends on the fixed corner itself.
        Drag(selection.Outline.TopRight, (selection.Outline.TopRight - corner).AsVector2() * (wanted - 1f));

        Assert.Equal(size.X * scale, Card.GetGlobalSize().X, Close);
        Assert.Equal(size.Y * scale, Card.GetGlobalSize().Y, Close);
        Assert.Equal(0f, Vector3.Distance(corner, selection.Outline.BottomLeft), Close);
    }

    [Fact]
    public void Escape_undoes_what_is_being_dragged()
    {
        var (place, turn, scale) = (Card.Transform.Position, Card.Transform.Rotation, Card.Transform.LocalScale);
        // A corner scales, a side stretches, and a point 0.7 above the centre moves the whole
        // card, so the three kinds of drag are each broken off once.
        foreach (var grip in (Vector3[])[selection.Outline.TopRight, selection.Outline.Right, Card.GetGlobalCenter() + new Vector3(0f, 0.7f, 0f)])
        {
            Press(grip);
            Move(new Vector2(-1f, -0.5f));
            // Without this check the test would also pass if the grip had been missed and nothing
            // had moved.
            Assert.NotEqual(place, Card.Transform.Position);
            App.Input.FeedKey(Key.Escape, down: true);
            Step();
            App.Input.FeedKey(Key.Escape, down: false);
            // The button is still down here, so this move shows that the broken-off drag does not
            // go on.
            Move(new Vector2(1f, 1f));
            Release();

            Assert.Equal((place, turn, scale), (Card.Transform.Position, Card.Transform.Rotation, Card.Transform.LocalScale));
        }
    }

    [Fact]
    public void A_side_stretches_and_leaves_the_other_one_where_it_is()
    {
        var (left, width, height) = (selection.Outline.Left, selection.Outline.Width, selection.Outline.Height);

        Drag(selection.Outline.Right, new Vector2(-1f, 0f));

        Assert.Equal(width - 1f, selection.Outline.Width, Close);
        Assert.Equal(0f, Vector3.Distance(left, selection.Outline.Left), Close);
        Assert.Equal(height, selection.Outline.Height, Close);
    }

    [Fact]
    public void A_click_only_selects_and_a_drag_takes_what_lies_below_the_pointer()
    {
        var card = Card;
        var (bench, place) = (Find("bench"), Find("bench").Transform.Position);

        Press(bench.GetGlobalCenter());
        Release();
        // No button is held any more, so the bench must stay although it is selected and the
        // pointer leaves it.
        Move(new Vector2(1f, 1f));
        Assert.Same(bench, Card);
        Assert.Equal(place, bench.Transform.Position);

        var start = card.Transform.Position;
        // The bench is still selected at this point; the press has to select the card and the same
        // drag has to move it.
        Drag(card.GetGlobalCenter() + new Vector3(0f, 0.7f, 0f), new Vector2(0.5f, -1.5f));
        Assert.Same(card, Card);
        Assert.Equal(0f, Vector2.Distance(new Vector2(0.5f, -1.5f), (card.Transform.Position - start).AsVector2()), Close);
    }

    [Fact]
    public void Elements_change_places_with_the_next_that_can_be_seen_and_stay_before_the_background()
    {
        var card = Card;
        var depth = manipulator.GetElementDepth(card);
        var (inFront, before) = (Find(depth - 1), Find(depth - 2));
        // Lower numbers lie further in front. With the card at 5 and the hidden element at 4, one
        // step forward must bring it to 3, past the element that was there.
        inFront.Active = false;

        manipulator.MoveForward();
        Assert.Equal(depth - 2, manipulator.GetElementDepth(card));
        Assert.True(Depth(card) < Depth(before));

        var background = Find(element => element.Static);
        manipulator.RegisterAsBackground(background);
        // Calls beyond the last possible step must change nothing, so the card ends directly
        // before the background however many are left over.
        for (var step = 0; step < 40; step++)
            manipulator.MoveBack();
        Assert.Equal(manipulator.GetElementDepth(background) - 1, manipulator.GetElementDepth(card));
        manipulator.MoveToBackgroundPosition(card);
        Assert.True(Depth(card) > Depth(background));
    }

    [Fact]
    public void A_thing_gets_its_place_by_the_size_and_turn_that_it_has_there_and_a_copy_has_all_of_the_first_but_its_place()
    {
        var editor = UGCElementsEditor.EditorInstance!;
        foreach (var (model, size, turn) in (ReadOnlySpan<(UGCElementModel, float, float)>)[
            (new SpriteElementModel(UGCElementType.Sprite) { GraphicsKey = "sticker_snail" }, 7f, 0f),
            (new ResizeableSpriteElementModel { GraphicsKey = "shape_card" }, 2f, 45f),
            (new AvatarElementModel(), 3f, 90f)])
        {
            var first = Finish(editor.AddElement(model, element =>
            {
                // Multiplies the scale by wanted height over present height: an element 3.5 high
                // that should be 7 gets twice its scale. The turn follows, so the height is
                // measured before it.
                element.Transform.LocalScale *= size / element.GetGlobalSize().Y;
                element.Transform.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(turn));
            }))!;
            Step();
            Assert.True(IsOnPage(), $"{model.Type} lies on the page");

            // Gives the first element a state that a newly added one lacks, so the comparison
            // below also shows whether the copy takes it over.
            manipulator.Flip();
            Step();
            var copy = Finish(editor.AddCopyOf(first))!;
            Step();
            Assert.Equal((first.Transform.LocalScale, first.Transform.LocalRotation, first.GetGlobalSize()), (copy.Transform.LocalScale, copy.Transform.LocalRotation, copy.GetGlobalSize()));
            Assert.True(IsOnPage(), $"the copy of {model.Type} lies on the page");
            Assert.True(Vector2.Distance(first.GetGlobalCenter().AsVector2(), copy.GetGlobalCenter().AsVector2()) > 0.5f, "one does not hide the other");
        }
    }

    /// <summary>
    /// Tests all four corners, because a turned element may reach out with any of them. Both axes
    /// are held against half the page's width: at a width of 10 a corner may lie up to 5.03 from
    /// the centre.
    /// </summary>
    private bool IsOnPage() => new[] { selection.Outline.BottomLeft, selection.Outline.TopRight, selection.Outline.TopLeft, selection.Outline.BottomRight }
        .All(corner => Vector2.Abs((corner - selection.PageCenter).AsVector2()) is var reach && MathF.Max(reach.X, reach.Y) <= selection.PageSize.X / 2f + Close);

    private static void Step(int frames = 1)
    {
        for (var frame = 0; frame < frames; frame++)
        {
            App.Loop.Step(1.0 / 60);
            // Gives work outside the loop a moment to finish between frames, as loading does not
            // advance by stepping alone.
            App.Loop.WaitForWork(TimeSpan.FromMilliseconds(1));
        }
    }

    private static float Depth(UGCElement element) => App.Stage.MainCamera!.WorldToScreen(element.Transform.Position).Z;

    private static Vector2 OnScreen(Vector3 point)
    {
        var at = App.Stage.MainCamera!.WorldToScreen(point);
        return new Vector2(at.X, at.Y);
    }

    private static void Press(Vector3 at)
    {
        App.Input.FeedMouse(OnScreen(at));
        // The pointer gets a frame of its own at the new place before the button goes down there.
        Step();
        App.Input.FeedButton(0, down: true);
        Step();
    }

    /// <summary>By units of the page.</summary>
    private static void Move(Vector2 by)
    {
        // Projects the offset and the origin and takes the difference, which leaves only the way
        // on the screen. It is added to the present pointer position, so successive moves add up.
        App.Input.FeedMouse(App.Input.MousePosition + OnScreen(new Vector3(by, 0f)) - OnScreen(Vector3.Zero));
        Step(2);
    }

    private static void Release()
    {
        App.Input.FeedButton(0, down: false);
        Step(2);
    }

    private static void Drag(Vector3 from, Vector2 by)
    {
        Press(from);
        Move(by);
        Release();
    }

    /// <summary>
    /// Throws when nothing matches, so a missing element ends the test here.
    /// </summary>
    private static UGCElement Find(Func<UGCElement, bool> isMeant) => UGCElementsEditor.EditorInstance!.AllElements().First(isMeant);

    private static UGCElement Find(string prop) => Find(element => element.GetModel() is PropAs2DElementModel { PropModel.AssetName: var name } && name == prop);

    private UGCElement Find(int depth) => Find(element => manipulator.GetElementDepth(element) == depth);
}
