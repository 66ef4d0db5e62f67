/*
 * Opens and closes two developer screens with F3, and refills them at each update while both are
 * there. The state and the remaining time come from two delegates that the owner sets. Closing
 * also drops both references, so the next press opens new screens.
 */
using Engine.Input;

namespace Vyx2.MiniGames;

/// <summary>Helps developers: F3 shows the state that the server has sent and the remaining time to answer.</summary>
public sealed class QuizNotes : ZephraBehaviour
{
    private DebugUI? notes;
    private TimerUI? timer;

    public Func<QuizState> ReadState { get; set; } = static () => default;

    public Func<float> ReadTimeLeft { get; set; } = static () => 0f;

    protected override void OnUpdate()
    {
        if (App.Input.WasKeyPressed(Key.F3))
            Toggle();
        // The texts of DebugUI are null until its components are set up, so the updates right
        // after opening can end here.
        if (notes is not { HeaderText: { } header, FieldText: { } field } || timer is null)
            return;

        var state = ReadState();
        header.SetText(state.GameState.ToString());
        field.SetText($"Round {state.CurrentRound} of {state.RoundsPerGame}, question {state.CurrentTurn} of {state.TurnsPerRound}\n{state.Question}\n{string.Join(' ', state.Answers ?? [])}");
        timer.SetProgress(ReadTimeLeft());
    }

    private void Toggle()
    {
        if (notes is null)
        {
            (notes, timer) = (Open<DebugUI>(), Open<TimerUI>());
            return;
        }

        notes.Close();
        timer?.Close();
        (notes, timer) = (null, null);
    }

    private static T Open<T>()
        where T : QuizScreen => Managers.UIManager.Open<T>(nameof(UIConfig.FixedLayers.Front));
}
