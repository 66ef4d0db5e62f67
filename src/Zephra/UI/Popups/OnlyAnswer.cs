using Engine.Input;
using Engine.UI;

namespace Zephra.UI;

/// <summary>Beside the one button of a notice: Escape and Enter both press it while the notice is on top.</summary>
public sealed class OnlyAnswer : Component
{
    /// <summary>The Enter that sent a form must not also dismiss its answer.</summary>
    private const double ReadingSeconds = 0.3;

    private Button button = null!;
    private double readAt;

    protected override void OnCreated() => (button = this.Get<Button>()!).AnswersEscape = true;

    protected override void OnEnabled() => readAt = App.Clock.RealTime + ReadingSeconds;

    protected override void OnFrame()
    {
        if ((App.Input.WasKeyPressed(Key.Enter) || App.Input.WasKeyPressed(Key.KeypadEnter)) && App.Clock.RealTime >= readAt && App.Events.FindWayOut() == button)
            button.OnSubmit();
    }
}
