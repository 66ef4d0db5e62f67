/*
 * Checks tweens by letting time pass in a runtime and comparing the values and the order of
 * callbacks with numbers worked out by hand. Tests start tweens on scene objects, move time on
 * with Step, and let callbacks write words into a shared list that is compared as a whole. The
 * test framework makes a new instance for each test case, so runtime and list start out fresh.
 * Step has to be given times that are whole frames of 0.05 seconds.
 */
using System.Numerics;
using Engine.Text;
using Engine.Tweens;

namespace Engine.Tests;

public sealed class TweenTests : IDisposable
{
    private readonly Runtime runtime = new();
    /// <summary>
    /// Filled by callbacks in the order in which they run, so comparing it checks the order as well
    /// as the number of calls.
    /// </summary>
    private readonly List<string> calls = [];

    public void Dispose() => runtime.Dispose();

    [Theory]
    [InlineData(0, 0.75f)]
    [InlineData(1, 0.5f)]
    [InlineData(2, 0.2929f)]
    [InlineData(3, 0.7071f)]
    [InlineData(5, 0.25f)]
    [InlineData(6, 0.75f)]
    [InlineData(8, 0.125f)]
    [InlineData(9, 0.875f)]
    [InlineData(11, 0.0625f)]
    [InlineData(12, 0.9375f)]
    [InlineData(14, 0.03125f)]
    [InlineData(15, 0.96875f)]
    [InlineData(17, 0.03125f)]
    [InlineData(18, 0.96875f)]
    [InlineData(20, 0.134f)]
    [InlineData(21, 0.866f)]
    [InlineData(23, -0.0156f)]
    [InlineData(24, 1.0156f)]
    [InlineData(26, -0.0877f)]
    [InlineData(27, 1.0877f)]
    [InlineData(29, 0.2344f)]
    [InlineData(30, 0.7656f)]
    [InlineData(32, 0.5f)]
    [InlineData(33, 0.75f)]
    [InlineData(34, 0.25f)]
    public void Ease_numbers_keep_their_shapes(int number, float middle)
    {
        // The shape is chosen by its bare number, so moving an entry of the enum makes this fail
        // even if the curves stay right.
        var ease = (Ease)number;
        Assert.Equal(0f, Easing.Evaluate(ease, 0f), 3);
        Assert.Equal(middle, Easing.Evaluate(ease, 0.5f), 3);
        Assert.Equal(1f, Easing.Evaluate(ease, 1f), 3);

        // Each pair of an "in" and an "out" has its joined form behind it.
        if (number is >= 3 and <= 30 && number % 3 == 0)
            Assert.Equal((0f, 0.5f, 1f), (Easing.Evaluate(ease + 1, 0f), Easing.Evaluate(ease + 1, 0.5f), Easing.Evaluate(ease + 1, 1f)));
    }

    [Fact]
    public void A_sequence_bends_the_time_of_its_tweens_and_calls_back_in_order()
    {
        var target = new SceneObject("target").Transform;
        // On the sequence's own clock X goes to 10 from 0 to 1, the scale goes to 3 from 0.25 to
        // 0.75, and X goes back from 1 to 2. The callbacks sit at 0.5 and 1.
        var sequence = new Sequence()
            .Append(target.TweenLocalX(10f, 1f).SetEase(Ease.InQuad).OnComplete(() => calls.Add("moved")))
            .Join(target.TweenScale(3f, 0.5f).SetEase(Ease.Linear).SetDelay(0.25f))
            .AppendCallback(() => calls.Add("middle"))
            .Append(target.TweenLocalX(0f, 1f).SetEase(Ease.Linear))
            .InsertCallback(0.5f, () => calls.Add("early"))
            .SetEase(Ease.InQuad)
            .OnComplete(() => calls.Add("complete"))
            .OnKill(() => calls.Add("killed"));
        Assert.Equal(2f, sequence.Duration);

        // Half of the real time is eased to a quarter, 0.5 on the inner clock. There X is at 0.5²
        // = 0.25 of its way, and the scale is halfway through its delayed half second.
        Step(1f);
        Assert.Equal(10f * 0.25f, target.LocalPosition.X, 3);
        Assert.Equal(1f + 2f * 0.5f, target.LocalScale.X, 3);
        Assert.Equal(["early"], calls);

        // 1.5 of 2 seconds is 0.75, eased to 0.5625, which is 1.125 on the inner clock: an eighth
        // of the way back.
        Step(0.5f);
        Assert.Equal(10f * (1f - 0.125f), target.LocalPosition.X, 3);
        Assert.Equal(["early", "moved", "middle"], calls);

        // This runs 0.1 past the end; the values stop at their goals and the finished sequence
        // leaves the list of tweens.
        Step(0.6f);
        Assert.Equal(0f, target.LocalPosition.X);
        Assert.Equal(["early", "moved", "middle", "complete", "killed"], calls);
        Assert.Equal((false, 0), (sequence.IsActive, runtime.Tweens.Count));
    }

    [Fact]
    public void Loops_of_a_sequence_start_anew_and_a_yoyo_comes_back()
    {
        var target = new SceneObject("target").Transform;
        var other = new SceneObject("other").Transform;
        new Sequence().Append(target.TweenLocalX(4f, 1f).SetEase(Ease.Linear).OnComplete(() => calls.Add("there"))).SetLoops(2);
        var yoyo = other.TweenLocalX(4f, 1f).SetEase(Ease.Linear).SetLoops(-1, yoyo: true);
        // A quarter into the second pass the sequence has started again from 0, while the yoyo is
        // on its way back from 4.
        Step(1.25f);
        Assert.Equal(1f, target.LocalPosition.X, 3);
        Assert.Equal(3f, other.LocalPosition.X, 3);

        // At 2.25 the sequence has ended after two passes and stays at 4; the yoyo is a quarter
        // into its third pass, forwards again.
        Step(1f);
        Assert.Equal(4f, target.LocalPosition.X);
        Assert.Equal(1f, other.LocalPosition.X, 3);
        Assert.Equal(["there", "there"], calls);
        Assert.True(yoyo.IsPlaying);
    }

    [Fact]
    public void Callbacks_may_start_and_kill_tweens_and_every_end_is_told()
    {
        var first = new SceneObject("first").Transform;
        var second = new SceneObject("second").Transform;
        // Five seconds are longer than the test runs, so this one can only complete by being
        // killed with complete set.
        var other = second.TweenLocalX(1f, 5f).OnComplete(() => calls.Add("other complete")).OnKill(() => calls.Add("other killed"));
        first.TweenLocalX(1f, 0.1f).OnComplete(() =>
        {
            // Completes and kills the other tween at once, inside this callback, so both of its
            // words come before "first killed".
            runtime.Tweens.Kill(second, complete: true);
            first.TweenLocalX(2f, 0.1f).OnComplete(() => calls.Add("next"));
            // The error must keep neither the kill callback of this tween nor the tween started
            // just before from running.
            throw new InvalidOperationException("expected by this test");
        }).OnKill(() => calls.Add("first killed"));

        Step(0.1f);
        Assert.Equal(["other complete", "other killed", "first killed"], calls);
        Assert.False(other.IsActive);
        Assert.Equal(1f, second.LocalPosition.X);

        Step(0.15f);
        Assert.Equal("next", calls[^1]);

        // Both effects have to end exactly where they began: scale 1, and position 2 from the
        // tween before.
        first.PunchScale(new Vector3(0.5f), 1f, 4);
        first.ShakePosition(1f);
        Step(0.1f);
        Assert.NotEqual(1f, first.LocalScale.X);
        Step(1f);
        Assert.Equal((Vector3.One, new Vector3(2f, 0f, 0f)), (first.LocalScale, first.LocalPosition));
    }

    [Fact]
    public void A_text_is_typed_out_by_letters_and_never_by_halves_of_tags()
    {
        var text = new SceneObject("text").AddComponent<TextGraphic>();
        text.IsRich = true;
        // Four visible letters in 0.4 seconds make one for each 0.1. The thumb and its skin tone
        // are two code points but count as one letter.
        text.TweenText("A<b>👍🏽é</b>!", 0.4f);
        var shown = new List<string>();
        for (var i = 0; i < 4; i++)
        {
            Step(0.1f);
            shown.Add(text.Text);
        }

        // A tag comes along with the letter behind it and is never cut, though it may stand
        // unclosed for a while.
        Assert.Equal(["A", "A<b>👍🏽", "A<b>👍🏽é", "A<b>👍🏽é</b>!"], shown);
    }

    [Fact]
    public void A_tween_ends_in_silence_with_its_target_and_costs_nothing_while_it_runs()
    {
        var target = new SceneObject("target").Transform;
        var tween = target.TweenScale(2f, 1000f).From(Vector3.Zero).SetDelay(1f).OnKill(() => calls.Add("killed"));
        // From sets the start value at once and does not wait for the delay.
        Assert.Equal(Vector3.Zero, target.LocalScale);
        new Sequence().Append(target.TweenLocalX(1f, 1000f)).AppendCallback(() => calls.Add("the rest goes on"));

        // Gets past the delay and lets anything that is allocated only once happen before the
        // measurement.
        Step(3f);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
            runtime.Tweens.Update();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        // Destroying the target ends its tweens without the kill callback, and the sequence does
        // not jump ahead to its own callback either.
        target.SceneObject.DestroyNow();
        Step(0.1f);
        Assert.False(tween.IsActive);
        Assert.Empty(calls);
    }

    private void Step(float seconds)
    {
        const float frame = 0.05f;
        // The quotient can fall just short of a whole number, and a plain cast would then lose a
        // frame, so it is rounded first.
        for (var i = 0; i < (int)MathF.Round(seconds / frame); i++)
            runtime.Loop.Step(frame);
    }
}
