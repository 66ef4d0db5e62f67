/*
 * Checks which object receives pointer, drag, selection and click events, and when a click is
 * withheld. Each test sets up graphics on an overlay canvas of 1000 by 1000, sends input through
 * Pointer, Finger or runtime.Input, and compares the calls that witness components wrote to the
 * static list Calls. The constructor empties that list and Take does so after each reading, so
 * what a test reads stems from its own steps. The later tests deal with double clicks and with
 * presses that arrive just after the screen has changed.
 */
using System.Numerics;
using Engine.Input;
using Engine.Text;
using Engine.UI;

namespace Engine.Tests;

public sealed class PointerEventTests : IDisposable
{
    /// <summary>
    /// Static because the nested witness components are created by the engine and hold no reference
    /// to the test. xUnit runs the tests of one class one after another, so they can share it.
    /// </summary>
    private static readonly List<string> Calls = [];
    private readonly Runtime runtime = new(new RuntimeOptions { SortingLayers = ["Default", "Most Top"] });
    private readonly Canvas canvas;

    public PointerEventTests()
    {
        Calls.Clear();
        runtime.Screen.Resize(1000, 1000);
        canvas = new SceneObject("canvas").AddComponent<Canvas>();
        canvas.Mode = CanvasMode.Overlay;
        RunFrames();
    }

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void The_topmost_graphic_that_takes_hits_gets_the_pointer_however_transparent_it_is()
    {
        var back = Add<Area>("back", canvas.Transform, 400f);
        var clear = Add<Area>("clear", canvas.Transform, 200f);
        clear.Color = Color.Clear;
        var decoration = Add<Area>("decoration", canvas.Transform, 200f);
        // The decoration lies above the clear area but takes no hits, so the fully transparent
        // area below it is found.
        decoration.TakesHits = false;
        Assert.Equal(clear.SceneObject, Top());

        var raised = new SceneObject("raised", back.Transform).AddComponent<Canvas>();
        // The canvas is a child of the rearmost area, but its own sorting order lifts the badge
        // above everything else. The list of hits runs from front to back.
        raised.OverridesSorting = true;
        raised.SortingOrder = 5;
        var badge = Add<Area>("badge", raised.Transform, 50f);
        Assert.Equal(badge.SceneObject, Top());
        Assert.Equal(["badge", "clear", "back"], runtime.Events.RayCastAll(new Vector2(500f)).Select(hit => hit.Object.Name));

        // The two switches act at different levels: the group shuts out the clear area, the raised
        // canvas its badge. What is left is the area at the back, until a scale of zero leaves
        // nothing to hit.
        clear.SceneObject.AddComponent<CanvasGroup>().TakesHits = false;
        raised.TakesHits = false;
        Assert.Equal(back.SceneObject, Top());
        back.Transform.LocalScale = Vector3.Zero;
        Assert.Null(Top());
    }

    [Fact]
    public void A_canvas_behind_a_camera_is_hit_where_it_is_drawn_and_a_thing_of_the_world_takes_part()
    {
        var camera = new SceneObject("camera").AddComponent<Drawing.Camera>();
        camera.IsOrthographic = true;
        camera.OrthographicSize = 6f;
        // The camera stands off the origin, so a hit test that ignored its position would miss the
        // corner.
        camera.Transform.Position = new Vector3(3f, 0f, -10f);
        canvas.Mode = CanvasMode.Camera;
        canvas.Camera = camera;
        RunFrames();
        var corner = Add<Area>("corner", canvas.Transform, 100f);
        corner.RectTransform.AnchoredPosition = new Vector2(450f, 450f);

        // The corner covers 400 to 500 from the middle, which is 900 to 1000 on the screen. A
        // point at 990 hits it, one at 850 does not.
        var hit = Assert.Single(runtime.Events.RayCastAll(new Vector2(990f, 990f)));
        Assert.Equal(corner.SceneObject, hit.Object);
        // The distance counts from the camera's near plane, not from the camera itself.
        Assert.Equal(canvas.PlaneDistance - camera.Near, hit.Distance, 3);
        Assert.Empty(runtime.Events.RayCastAll(new Vector2(850f, 990f)));

        // This caster reports the door at every point. The door is found where no graphic lies and
        // does not count as UI, but over the corner the graphic comes first.
        runtime.Events.RayCasters.Add(new World(new SceneObject("door"), camera));
        Pointer.MoveTo(new Vector2(100f, 100f));
        Assert.Equal("door", runtime.Events.ObjectUnder()?.Name);
        Assert.False(runtime.Events.IsOverUI());
        Pointer.MoveTo(corner);
        Assert.Equal("corner", runtime.Events.ObjectUnder()?.Name);
        Assert.True(runtime.Events.IsOverUI(0));
    }

    [Fact]
    public void A_press_that_becomes_a_drag_of_the_list_is_not_a_click_on_the_row()
    {
        var list = Add<Area>("list", canvas.Transform, 800f);
        list.SceneObject.AddComponent<DragWitness>();
        var row = Add<Area>("row", list.Transform, 400f);
        row.SceneObject.AddComponent<PressWitness>();

        // Moving by 8 is too little to start a drag, so the row is still clicked. The list is told
        // to prepare on the press already, before it is known whether a drag will follow.
        Pointer.PressOn(row).DragBy(0f, 8f).Release();
        Assert.Equal(["row enter", "row down", "list prepared", "row up", "row click"], Take());

        Pointer.PressOn(row).DragBy(0f, 80f).Release();
        // The row gets its "up" as soon as the drag begins, ahead of the first "list drag" and
        // without waiting for the release. Distinct folds the repeated drag calls into one.
        Assert.Equal("row down, list prepared, list began, row up, list drag", string.Join(", ", Take().Distinct().Take(5)));
        Assert.DoesNotContain("row click", Calls);

        Pointer.PressOn(row).MoveTo(new Vector2(990f)).Release();
        Assert.Contains("row exit", Take());
    }

    [Fact]
    public void A_button_that_moves_on_during_the_press_is_clicked_unless_it_gets_another_meaning_or_is_covered()
    {
        var button = Add<Area>("button", canvas.Transform, 100f);
        button.SceneObject.AddComponent<Button>().Clicked.Add(() => Calls.Add("clicked"));

        Pointer.PressOn(button);
        // The button slides away from under the resting pointer. The press still belongs to it, so
        // the release clicks it.
        button.RectTransform.AnchoredPosition = new Vector2(0f, 300f);
        Pointer.Release();
        Assert.Equal(["clicked"], Take());

        Pointer.PressOn(button);
        button.RectTransform.AnchoredPosition = Vector2.Zero;
        // Renew says that the object now stands for something else, so the running press no longer
        // counts for it.
        runtime.Events.Renew(button.SceneObject);
        Pointer.Release();
        Assert.Empty(Take());

        Pointer.PressOn(button);
        // The button has not moved here, but something new lies over it at the release, and that
        // cancels the click.
        Add<Area>("cover", canvas.Transform, 800f);
        Pointer.Release();
        Assert.Empty(Take());
    }

    [Theory]
    [InlineData("Anna", 1)]
    [InlineData("Benny", 0)]
    public void A_row_that_gets_other_data_during_the_press_is_clicked_if_it_still_says_the_same(string name, int clicks)
    {
        var row = Add<Area>("row", canvas.Transform, 100f);
        row.SceneObject.AddComponent<Button>().Clicked.Add(() => Calls.Add("clicked"));
        var label = Add<TextGraphic>("label", row.Transform, 100f);
        label.Text = "Anna";

        Pointer.PressOn(row);
        runtime.Events.Renew(row.SceneObject);
        // The words are compared at the release, not at the call of Renew. "Anna" is set again and
        // the click counts; "Benny" makes it a different row.
        label.Text = name;
        Pointer.Release();

        Assert.Equal(clicks, Take().Length);
    }

    [Fact]
    public void A_running_press_can_be_handed_to_another_object()
    {
        var item = Add<Area>("item", canvas.Transform, 100f);
        var ghost = Add<Area>("ghost", canvas.Transform, 100f);
        // Without hits of its own, the ghost can get events through the handover alone.
        ghost.TakesHits = false;
        ghost.SceneObject.AddComponent<PressWitness>();
        ghost.SceneObject.AddComponent<DragWitness>();
        // The handover happens during the down event, which is why the ghost gets no "down". Being
        // both pressed and dragged, it keeps the press during the drag, and its "up" comes with
        // the release.
        item.SceneObject.AddComponent<EventTrigger>().On(PointerEventKind.Down).Add(e => e.Pressed = e.Dragged = ghost.SceneObject);

        var slot = Add<Area>("slot", canvas.Transform, 100f);
        slot.RectTransform.AnchoredPosition = new Vector2(300f, 0f);

        Pointer.PressOn(item).DragTo(slot).Release();
        Assert.Equal(["ghost prepared", "ghost began", "ghost drag", "ghost up", "ghost ended"], Take().Distinct());
    }

    [Fact]
    public void A_handler_that_fails_or_takes_its_object_away_harms_no_other()
    {
        var area = Add<Area>("area", canvas.Transform, 100f);
        var trigger = area.SceneObject.AddComponent<EventTrigger>();
        trigger.On(PointerEventKind.Down).Add(_ => throw new InvalidOperationException("on purpose"));
        trigger.On(PointerEventKind.Click).Add(_ => area.SceneObject.DestroyNow());
        // The witness is added after the trigger and so is called after it. It still gets the
        // "down" whose first handler threw, but no "click", as the object is destroyed by then.
        // The one logged message is the deliberate exception.
        area.SceneObject.AddComponent<PressWitness>();
        var log = ConsoleInMemory.Install();

        Pointer.Click(area);
        RunFrames(2);
        Assert.Equal(["area enter", "area down", "area up"], Take());
        Assert.Single(log.Messages);
    }

    [Fact]
    public void A_press_elsewhere_ends_the_selection_and_fingers_press_like_the_mouse()
    {
        var item = Add<Area>("item", canvas.Transform, 100f);
        var witness = item.SceneObject.AddComponent<SelectionWitness>();
        runtime.Events.Select(item.SceneObject);
        // A press on the selected object itself keeps the selection.
        Finger(3).PressOn(item);
        Assert.True(runtime.Events.IsOverUI(3));
        Assert.Equal(item.SceneObject, runtime.Events.Selected);
        Finger(3).Release();

        // This point is outside the item, and a press on nothing ends the selection.
        Finger(0).PressAt(new Vector2(10f, 10f));
        Assert.False(runtime.Events.IsOverUI(0));
        Assert.Null(runtime.Events.Selected);
        Assert.Equal(["selected while changing", "deselected while changing"], Take());

        runtime.Events.Select(item.SceneObject);
        // Deactivating the selected object clears the selection, and its handler still hears of
        // it.
        witness.SceneObject.SetActive(false);
        Assert.Null(runtime.Events.Selected);
        RunFrames();
        Assert.Equal(["selected while changing", "deselected while changing"], Take());
    }

    [Fact]
    public void A_window_that_loses_the_keyboard_lets_go_without_a_click()
    {
        var area = Add<Area>("area", canvas.Transform, 100f);
        area.SceneObject.AddComponent<PressWitness>();
        Pointer.PressOn(area);
        // Losing the window's focus ends the running press: the area gets its "up" but no "click".
        runtime.Lifecycle.SetFocus(false);
        RunFrames();
        Assert.Equal(["area enter", "area down", "area up"], Take());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_second_half_of_a_double_click_goes_nowhere_when_the_first_has_taken_its_target_away(bool withFinger)
    {
        var (middle, elsewhere, time) = (new Vector2(500f), new Vector2(600f), 0.0);
        var below = Add<Area>("below", canvas.Transform, 400f);
        below.SceneObject.AddComponent<PressWitness>();
        var panel = Add<Area>("panel", canvas.Transform, 100f);
        panel.SceneObject.AddComponent<EventTrigger>().On(PointerEventKind.Click).Add(_ => panel.SceneObject.DestroyNow());
        var tap = new TapGesture();
        tap.Changed += _ => Calls.Add("tap");
        runtime.Gestures.Add(tap);

        // The first click destroys the panel, and the second, at the same place soon after, must
        // reach neither the area below nor the tap gesture. A click elsewhere counts at once, and
        // so do two on an area that stays.
        Assert.Equal(0, ClicksThatCount(middle, middle));
        Assert.Equal(1, ClicksThatCount(elsewhere));
        Assert.Equal(2, ClicksThatCount(middle, middle));

        below.SceneObject.DestroyNow();
        // The area has gone right after being clicked, so a quick click on its place is dropped.
        // Once half a second has passed, both clicks arrive as taps.
        Assert.Equal(0, ClicksThatCount(middle));
        RunSeconds(0.5);
        // The mouse events carry their own time, which the loop does not advance, so the pause has
        // to be added by hand.
        time += 0.5;
        Assert.Equal(2, ClicksThatCount(middle, middle));

        int ClicksThatCount(params Vector2[] places)
        {
            Calls.Clear();
            foreach (var place in places)
            {
                Feed(place, down: true);
                Feed(place, down: false);
            }

            // Hover, down and up calls are left out; what counts is a click on the area below or a
            // tap beside the UI.
            return Calls.Count(call => call is "below click" or "tap");
        }

        void Feed(Vector2 place, bool down)
        {
            runtime.Input.FeedMouse(place);
            if (withFinger)
                runtime.Input.FeedTouch(0, down ? TouchPhase.Began : TouchPhase.Ended, place);
            else
                runtime.Input.FeedButton(0, down, time += 0.05);

            // However slow the frames are, it counts when the button was pressed.
            runtime.Loop.Step(withFinger ? 0.05 : 0.5);
        }
    }

    [Fact]
    public void A_button_with_other_words_or_another_meaning_does_not_take_the_second_half_of_a_double_click()
    {
        var row = Add<Area>("row", canvas.Transform, 100f);
        var button = Add<Area>("button", row.Transform, 100f).SceneObject.AddComponent<Button>();
        var words = Add<Text.TextGraphic>("words", button.Transform, 100f);
        var clicks = 0;
        button.Clicked.Add(() => clicks++);

        DoubleClick();
        // With nothing changed between the halves, a double click is two clicks. Each case below
        // yields one.
        Assert.Equal(2, clicks);

        // The first click changes the words, so the second half would press a button that says
        // something else.
        button.Clicked.Add(() => words.Text = "Change it");
        DoubleClick();
        Assert.Equal(3, clicks);

        // The words stay the same this time. Renewing the row during the second press is enough to
        // drop it, and the call reaches the button below the row.
        DoubleClick(whileHeld: () => runtime.Events.Renew(row.SceneObject));
        Assert.Equal(4, clicks);

        button.SwitchesBack = true;
        DoubleClick();
        Assert.Equal(5, clicks);

        button.SwitchesBack = false;
        // Here the renewal comes from the first click itself, before the second press begins.
        button.Clicked.Add(() => runtime.Events.Renew(row.SceneObject));
        DoubleClick();
        Assert.Equal(6, clicks);

        void DoubleClick(Action? whileHeld = null)
        {
            // The wait separates this double click from the one before, or its first half could be
            // taken for a second one.
            RunSeconds(0.5);
            Pointer.MoveTo(button);
            // Even halves press and odd ones release. Half 2 is the second press, so whileHeld
            // runs before its release.
            for (var half = 0; half < 4; half++)
            {
                runtime.Input.FeedButton(0, down: half % 2 == 0);
                RunFrames();
                if (half == 2)
                    whileHeld?.Invoke();
            }
        }
    }

    [Fact]
    public void A_press_goes_nowhere_that_was_meant_for_what_has_just_been_covered()
    {
        Add<Area>("area", canvas.Transform, 900f).SceneObject.AddComponent<PressWitness>();
        runtime.Input.FeedMouse(new Vector2(500f));
        var timeOfWindow = 100.0;
        runtime.Events.IgnorePresses(seconds: 0.5);

        // The two steps of a click take 0.04 s of loop time, well within the half second. After
        // RunSeconds the time is up and the same click arrives.
        Assert.False(Clicks());
        RunSeconds(0.5);
        Assert.True(Clicks());

        // The area fills the canvas like what lies behind a panel.
        runtime.Events.IgnorePresses(seconds: 0.5, besidePanels: 2);
        // One second is past the 0.5, yet the click is still dropped because the longer time of 2
        // applies to this area. After another second that has ended too.
        RunSeconds(1);
        Assert.False(Clicks());
        RunSeconds(1);
        Assert.True(Clicks());

        bool Clicks()
        {
            foreach (var isDown in (ReadOnlySpan<bool>)[true, false])
            {
                // The events carry a window time that runs apart from the loop: 0.5 per event
                // against 0.02 per step.
                runtime.Input.FeedButton(0, isDown, timeOfWindow += 0.5);
                runtime.Loop.Step(0.02);
            }

            return Take().Contains("area click");
        }
    }

    private static string[] Take()
    {
        var calls = Calls.ToArray();
        Calls.Clear();
        return calls;
    }

    private static T Add<T>(string name, Transform parent, float size)
        where T : Component, new()
    {
        var added = new SceneObject(name, parent).AddComponent<T>();
        added.RectTransform.SizeDelta = new Vector2(size);
        return added;
    }

    private SceneObject? Top()
    {
        // Moves the pointer to the middle of the screen first, where objects lie unless they are
        // given another position.
        Pointer.MoveTo(new Vector2(500f));
        return runtime.Events.ObjectUnder();
    }

    /// <summary>
    /// Needs no drawing of its own; being a Graphic is enough to be found by the pointer.
    /// </summary>
    private sealed class Area : Graphic;

    private sealed class World(SceneObject door, Drawing.Camera camera) : IRayCaster
    {
        /// <summary>
        /// The point is ignored, so this hit is added on each cast, at a distance of 50.
        /// </summary>
        public void Cast(Vector2 screenPoint, List<Hit> hits) => hits.Add(new Hit(door) { Camera = camera, Distance = 50f, Depth = 50f });
    }

    private sealed class PressWitness : Component, IHoverHandler, IPressHandler, IClickHandler
    {
        /// <summary>
        /// The object's name goes in front, so calls from several witnesses can share one list and
        /// still be told apart.
        /// </summary>
        public void OnPointerEnter(PointerEvent e) => Calls.Add($"{Name} enter");

        public void OnPointerExit(PointerEvent e) => Calls.Add($"{Name} exit");

        public void OnPointerDown(PointerEvent e) => Calls.Add($"{Name} down");

        public void OnPointerUp(PointerEvent e) => Calls.Add($"{Name} up");

        public void OnPointerClick(PointerEvent e) => Calls.Add($"{Name} click");
    }

    private sealed class DragWitness : Component, IDragHandler
    {
        public void OnDragPrepared(PointerEvent e) => Calls.Add($"{Name} prepared");

        public void OnDragBegan(PointerEvent e) => Calls.Add($"{Name} began");

        public void OnDrag(PointerEvent e) => Calls.Add($"{Name} drag");

        public void OnDragEnded(PointerEvent e) => Calls.Add($"{Name} ended");
    }

    private sealed class SelectionWitness : Component, ISelectionHandler
    {
        public void OnSelected() => Note("selected");

        public void OnDeselected() => Note("deselected");

        /// <summary>
        /// Records whether the event system says it is changing the selection while the handler
        /// runs, which tests can no longer see afterwards.
        /// </summary>
        private static void Note(string what) => Calls.Add(App.Events.IsChangingSelection ? $"{what} while changing" : what);
    }
}
