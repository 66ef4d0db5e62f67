using Engine.UI;
using Vyx2.Quests;
using Vyx2.Startup;
using Zephra.UI;

namespace Vyx2.MiniGames;

/// <summary>Lets the player choose a mini-game.</summary>
public sealed class MiniGamesView : View
{
    [Authored]
    private Button QuizGame { get; set; } = null!;

    [Authored]
    private Button DressUpGame { get; set; } = null!;

    [Authored]
    private Button BackButton { get; set; } = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        QuizGame.Clicked.Add(OnQuizClicked);
        DressUpGame.Clicked.Add(OnDressUpClicked);
        BackButton.Clicked.Add(Close);
    }

    protected override void OnRemoved()
    {
        QuizGame.OrNull()?.Clicked.Remove(OnQuizClicked);
        DressUpGame.OrNull()?.Clicked.Remove(OnDressUpClicked);
        BackButton.OrNull()?.Clicked.Remove(Close);
        base.OnRemoved();
    }

    private void OnQuizClicked()
    {
        Choose(OpenFeatureEventType.Quiz);
        IntroQuest.TryComplete(CancellationToken.None, IntroQuestId.intro_quest_2022_play_3_ClickQuiz).Detach("A step of the first quest did not end");
    }

    private void OnDressUpClicked() => Choose(OpenFeatureEventType.DressUp);

    private void Choose(OpenFeatureEventType game)
    {
        EventBus.Instance.Publish(new OpenFeatureEvent(game));
        Close();
    }
}
