/*
 * Checks the small helpers of Vyx2.Core, each test with fixed inputs and worked results. The tests
 * share nothing but the runtime field, and xUnit makes a new instance of the class for every case,
 * so each case starts with its own Runtime and ends it in Dispose. Where time matters, a test
 * moves runtime.Loop on by hand.
 */
using System.Globalization;
using System.Numerics;
using Engine.Drawing;
using Vyx2.Core;
using Zephra.Core;

namespace Vyx2.Tests;

public sealed class UtilityTests : IDisposable
{
    private readonly Runtime runtime = new();

    public void Dispose() => runtime.Dispose();

    /// <summary>
    /// Calendar days count, not hours: from 23:58 to 00:01 is three minutes and already yesterday,
    /// and nine days and two minutes read as 10 days. A now that lies before the date, as in the
    /// third case, still reads as today.
    /// </summary>
    [Theory]
    [InlineData("2024-03-02 00:01", "VYX2_UGC_TIMESTAMP_YESTERDAY")]
    [InlineData("2024-03-01 23:59", "VYX2_UGC_TIMESTAMP_TODAY")]
    [InlineData("2024-02-01 12:00", "VYX2_UGC_TIMESTAMP_TODAY")]
    [InlineData("2024-03-11 00:00", "10 days ago")]
    public void Days_are_counted_by_the_calendar(string now, string text)
    {
        // Only this key needs a text, because its number has to show; the other cases expect the
        // key itself.
        PlainTexts.Install().Texts["VYX2_UGC_TIMESTAMP_DAYSAGO"] = "{0} days ago";

        Assert.Equal(text, new TimeFormatter().HowLongAgo(Date("2024-03-01 23:58"), Date(now)));
    }

    [Fact]
    public void A_machine_with_a_wrong_clock_tells_the_age_of_works_by_the_backends_time()
    {
        PlainTexts.Install();
        // The overload with one argument must take its now from here. A machine clock that is
        // still before this date would see the work in the future and answer with today.
        CurrentServerTime.UpdateTime("Tue, 01 Jul 2031 10:00:00 GMT");

        Assert.Equal("VYX2_UGC_TIMESTAMP_YESTERDAY", new TimeFormatter().HowLongAgo(CurrentServerTime.LocalNow.AddDays(-1)));
    }

    [Fact]
    public void Countdowns_are_written_the_same_way_everywhere()
    {
        var before = CultureInfo.CurrentCulture;
        // German writes a decimal comma, so a width formatted by the current culture would come
        // out as 0,7em and break the tag.
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("de-DE");
        try
        {
            Assert.Equal("<mspace=0.7em>05</mspace>", new TimeFormatter().PadZeroesAndMonoSpace(5, 2, 0.7f));
            // The width is a minimum: a number with more digits than asked for is kept whole.
            Assert.Equal("<mspace=0.7em>123</mspace>", new TimeFormatter().PadZeroesAndMonoSpace(123, 2, 0.7f));
        }
        finally
        {
            CultureInfo.CurrentCulture = before;
        }
    }

    /// <summary>
    /// The text must match the chosen format entirely: dashes fail, and so does a time after a
    /// date-only format. Null gives false instead of an exception, and a failed parse leaves the
    /// default date.
    /// </summary>
    [Theory]
    [InlineData("2024/07/05", TimeUtilityDateTimeFormat.YearMonthDate, true)]
    [InlineData("2024/07/05 00:00", TimeUtilityDateTimeFormat.YearMonthDateHoursMinutes, true)]
    [InlineData("2024-07-05", TimeUtilityDateTimeFormat.YearMonthDate, false)]
    [InlineData("2024/07/05 00:00", TimeUtilityDateTimeFormat.YearMonthDate, false)]
    [InlineData(null, TimeUtilityDateTimeFormat.YearMonthDate, false)]
    public void Dates_of_the_backend_have_one_form(string? text, TimeUtilityDateTimeFormat format, bool isDate)
    {
        Assert.Equal(isDate, TimeUtility.TryParseUtc(text, format, out var date));
        Assert.Equal(isDate ? new DateTime(2024, 7, 5, 0, 0, 0, DateTimeKind.Utc) : default, date);
    }

    [Fact]
    public void A_wait_ends_with_its_time_or_its_token()
    {
        using var source = new CancellationTokenSource();
        var wait = TimeUtility.WaitAsync(5f, source.Token);
        // One of the five seconds passes before the cancel, so the wait is still open then; the
        // next step gives it a frame in which to notice the token.
        runtime.Loop.Step(1);
        source.Cancel();
        runtime.Loop.Step(1);

        Assert.True(wait.IsCanceled);
        // A wait of no length completes successfully even though its token is already cancelled.
        Assert.True(TimeUtility.WaitAsync(0f, source.Token).IsCompletedSuccessfully);
    }

    [Fact]
    public void A_group_of_commands_is_undone_as_a_whole_and_from_its_beginning()
    {
        var calls = new List<string>();
        var invoker = new ActionCommandInvoker();
        // Doing a command records its name and undoing it records "no " and the name, so one list
        // shows both kinds of call in order.
        IActionCommand Command(string name) => new ActionCommand<string>(data => calls.Add(data), data => calls.Add("no " + data), name);

        invoker.ExecuteCommand(Command("a"));
        // The command c has no undo action, and undoing the group has to pass over it.
        invoker.ExecuteCommand([Command("b"), new ActionCommand<string>(calls.Add, null, "c"), Command("d")]);
        // The first undo takes back b and then d, in the order in which they were done. The second
        // takes back a, and the third finds nothing left and adds no call.
        invoker.Undo();
        Assert.True(invoker.CanUndo());
        invoker.Undo();
        invoker.Undo();

        Assert.Equal(["a", "b", "c", "d", "no b", "no d", "no a"], calls);
        Assert.False(invoker.CanUndo());
    }

    [Fact]
    public void A_pool_lends_each_object_to_one_at_a_time()
    {
        var parent = new SceneObject("parent").Transform;
        var pool = new VYX2TemplatePool(new SceneObject("template"), parent, 2);
        var (first, second, third) = (pool.Get(), pool.Get(), pool.Get());
        // The pool was made with 2, yet a third Get still yields an object of its own.
        Assert.Equal(3, parent.ChildCount);

        pool.Release(second);
        // The repeated release must not count. If it did, the next two calls of Get would both
        // hand out the same object.
        pool.Release(second);
        Assert.False(second.ActiveSelf);
        Assert.Same(second, pool.Get());
        Assert.NotSame(second, pool.Get());

        // Clear also removes the objects that are still lent out, such as first and third. The
        // count is read after a step, so the removal may take a frame.
        pool.Clear();
        runtime.Loop.Step(0.02);
        Assert.Equal(0, parent.ChildCount);
        Assert.False(first.IsAlive() || third.IsAlive());
    }

    [Fact]
    public void A_screen_shows_the_objects_of_one_mode()
    {
        var (shared, own, other) = (new SceneObject("shared"), new SceneObject("own"), new SceneObject("other"));
        var switcherObject = new SceneObject("switcher");
        // The object stays inactive until Modes is set, so that whatever the component does on
        // activation finds its modes.
        switcherObject.SetActive(false);
        var switcher = switcherObject.AddComponent<VisualModeSwitcher>();
        switcher.Modes = [new VisualMode { VisibleObjects = [shared, own] }, new VisualMode { VisibleObjects = [shared, other] }];
        switcherObject.SetActive(true);

        switcher.Modes[0].Switch();

        // The shared object belongs to both modes and must stay on, although the other mode's
        // objects are switched off.
        Assert.Equal((true, true, false), (shared.ActiveSelf, own.ActiveSelf, other.ActiveSelf));
    }

    [Fact]
    public void What_is_nearest_to_the_camera_comes_first()
    {
        var camera = new SceneObject("camera").AddComponent<Camera>();
        camera.Transform.Position = new Vector3(0f, 0f, -10f);
        var far = new SceneObject("far").Transform;
        var near = new SceneObject("near").Transform;
        far.Position = new Vector3(0f, 0f, 5f);
        // The far object is 15 from the camera and the near one 10; they start in the wrong order,
        // so the sort has to swap them.
        Component[] sorted = [far, near];

        Array.Sort(sorted, new DistanceFromCameraComparer(camera));

        Assert.Equal([near, far], sorted);
    }

    /// <summary>
    /// The result is in radians and runs on through the full circle: left is 270 degrees, not -90.
    /// </summary>
    [Theory]
    [InlineData(0f, 1f, 0f)]
    [InlineData(1f, 0f, 90f)]
    [InlineData(0f, -1f, 180f)]
    [InlineData(-1f, 0f, 270f)]
    public void Angles_go_clockwise_from_the_top(float x, float y, float degrees) =>
        Assert.Equal(degrees, VectorUtility.GetAngle(new Vector2(x, y)) * Maths.RadiansToDegrees, 3);

    /// <summary>
    /// The rectangle reaches from 0 to 10 both ways. Starting inside and leaving through x = 10
    /// counts; a line wholly inside, one that only ends on the edge x = 0 and one that passes at y
    /// = 11 do not.
    /// </summary>
    [Theory]
    [InlineData(-1f, 5f, 11f, 5f, true)]
    [InlineData(5f, 5f, 11f, 5f, true)]
    [InlineData(2f, 5f, 8f, 5f, false)]
    [InlineData(-1f, 5f, 0f, 5f, false)]
    [InlineData(-1f, 11f, 11f, 11f, false)]
    public void Lines_cross_the_edges_of_a_rectangle(float x1, float y1, float x2, float y2, bool crosses) =>
        Assert.Equal(crosses, CollisionDetector2d.IsLineIntersectingRect(new Vector2(x1, y1), new Vector2(x2, y2), new RectCorners(0f, 0f, 10f, 10f)));

    private static DateTime Date(string text) => DateTime.Parse(text, CultureInfo.InvariantCulture);
}
