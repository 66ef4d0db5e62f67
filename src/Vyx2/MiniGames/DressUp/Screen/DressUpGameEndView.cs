using System.Globalization;
using System.Numerics;
using Engine.Text;
using Engine.UI;
using Vyx2.Rooms;

namespace Vyx2.MiniGames;

/// <summary>Shows the ranking at the end of a game. The player can then play again or leave.</summary>
public sealed class DressUpGameEndView : ZephraBehaviour
{
    private DressUpController? dressUpController;
    private float gameEndTimeRemainingSeconds;
    private bool timerRunning;

    [Authored]
    private SceneObject Container { get; set; } = null!;

    [Authored]
    private SceneObject RendererTemplate { get; set; } = null!;

    [Authored]
    private Button PlayAgainButton { get; set; } = null!;

    [Authored]
    private Button ExitButton { get; set; } = null!;

    [Authored]
    private TextGraphic NextGameCountDownText { get; set; } = null!;

    [Authored]
    private ScrollView ScrollRect { get; set; } = null!;

    public void SetDressUpController(DressUpController controller) => dressUpController = controller;

    public void OnGameBeginning(DressUpGameEndFinishedEvent e)
    {
        Container.SetActive(false);
        timerRunning = false;
        foreach (var row in ScrollRect.Content!.Children.Reverse().ToArray())
            row.SceneObject.Destroy();
    }

    protected override void OnStart()
    {
        Container.SetActive(false);
        EventBus.Instance.BindToEvent<DressUpGameEndEvent>(OnGameEnd);
        EventBus.Instance.BindToEvent<DressUpGameEndFinishedEvent>(OnGameBeginning);
        ExitButton.Clicked.Add(Exit);
        PlayAgainButton.Clicked.Add(PlayAgain);
    }

    protected override void OnUpdate()
    {
        if (!timerRunning)
            return;

        gameEndTimeRemainingSeconds -= App.Clock.DeltaTime;
        NextGameCountDownText.Text = ((int)gameEndTimeRemainingSeconds).ToString(CultureInfo.InvariantCulture);
        if (gameEndTimeRemainingSeconds <= 0f)
            ShowCountdown(false);
    }

    protected override void OnDestroyed() => RemoveListeners();

    private void OnGameEnd(DressUpGameEndEvent e)
    {
        gameEndTimeRemainingSeconds = dressUpController?.GameValues?.GameEndStateDurationSeconds ?? 0f;
        ScrollRect.Content!.AnchoredPosition = Vector2.Zero;
        ShowCountdown(true);
        PlayAgainButton.IsInteractable = true;
        foreach (var score in e.RankedScores)
            RendererTemplate.Instantiate(ScrollRect.Content).Get<DressUpHighScoreRenderer>()!.SetModel(score).Detach("A place was not shown");
        Container.SetActive(true);
    }

    private void ShowCountdown(bool isRunning)
    {
        timerRunning = isRunning;
        NextGameCountDownText.SceneObject.SetActive(isRunning);
    }

    private void PlayAgain()
    {
        PlayAgainButton.IsInteractable = false;
        dressUpController?.PlayAgain();
        dressUpController?.DressUpUiModel?.SetGameText(QuizConstants.WaitingForPlayers);
    }

    private void Exit()
    {
        RemoveListeners();
        new RoomJoiner().Return().Detach("The player did not get out of the contest");
    }

    private void RemoveListeners()
    {
        EventBus.Instance.UnbindFromEvent<DressUpGameEndEvent>(OnGameEnd);
        EventBus.Instance.UnbindFromEvent<DressUpGameEndFinishedEvent>(OnGameBeginning);
        ExitButton.OrNull()?.Clicked.Remove(Exit);
        PlayAgainButton.OrNull()?.Clicked.Remove(PlayAgain);
    }
}
