/*
 * Drives the coroutine of a currency counter with simulated time and reads both the text and the
 * counter's own value. Set shows a balance at once, Run counts to a new one after a pause, and
 * ShouldRun tells whether a run to a given balance is still needed.
 */
using Engine.Text;
using Engine.UI;
using Vyx2.Shops;

namespace Vyx2.Tests;

public sealed class CurrencyCounterTests : IDisposable
{
    private readonly Runtime runtime = new();

    public void Dispose() => runtime.Dispose();

    [Theory]
    [InlineData(0, 50)]
    [InlineData(0, 12345)]
    [InlineData(12345, 7)]
    public void A_balance_is_counted_to_its_exact_value(int from, int to)
    {
        PlainTexts.Install();
        var bar = new SceneObject("bar", rect: true);
        var text = bar.AddComponent<TextGraphic>();
        var counter = new CurrencyCounter(text, new SceneObject("icon", rect: true).AddComponent<Image>());
        counter.Set(from);
        var shown = text.Text;
        var routine = bar.StartRoutine(counter.Run(to));

        // The old text has to stand for at least 0.9 seconds and to have changed by 1.2, so the
        // pause must end between the two.
        Script.RunSeconds(0.9);
        Assert.Equal(shown, text.Text);
        Script.RunSeconds(0.3);
        Assert.NotEqual(shown, text.Text);
        Script.Finish(routine.Completion);

        Assert.Equal(to, counter.VisualValue);
        // Comparing digits alone leaves group separators open: 12345 may be shown with or without
        // one.
        Assert.Equal(to.ToString(), string.Concat(text.Text.Where(char.IsDigit)));
        Assert.False(counter.ShouldRun(to));
    }

    [Fact]
    public void Coins_that_are_earned_back_before_the_count_begins_are_still_shown_at_its_end()
    {
        PlainTexts.Install();
        var bar = new SceneObject("bar", rect: true);
        var counter = new CurrencyCounter(bar.AddComponent<TextGraphic>(), new SceneObject("icon", rect: true).AddComponent<Image>());
        counter.Set(500);
        var spending = bar.StartRoutine(counter.Run(420));
        Script.RunSeconds(0.5);

        // Half a second in, the count to 420 has not begun and 500 is still shown. A run to 500 is
        // needed all the same, because the pending target is 420.
        Assert.True(counter.ShouldRun(500));
        spending.Stop();
        Script.Finish(bar.StartRoutine(counter.Run(500)).Completion);

        Assert.Equal(500, counter.VisualValue);
        Assert.False(counter.ShouldRun(500));
    }
}
