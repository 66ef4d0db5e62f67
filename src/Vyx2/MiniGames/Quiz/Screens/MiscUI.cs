/*
 * Offers an exit that publishes GoToLastChatroomEvent, and ties a step of the first quest to the
 * screen: setup tries to show the step, and disposal tries to complete it.
 */
using Vyx2.Quests;
using Zephra.UI;

namespace Vyx2.MiniGames;

/// <summary>Shows the button for leaving a running game.</summary>
public sealed class MiscUI : QuizScreen
{
    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "quiz_misc_ui";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        this.OnClick("exit", () => EventBus.Instance.Publish(new GoToLastChatroomEvent(nameof(MiscUI))));
        IntroQuest.TryShowUi(IntroQuestId.intro_quest_2022_play_4_ExitQuiz);
    }

    protected override void OnDisposed()
    {
        // Disposal does not wait for the completion, and the empty token keeps the end of the
        // screen from cancelling it.
        IntroQuest.TryComplete(CancellationToken.None, IntroQuestId.intro_quest_2022_play_4_ExitQuiz).Detach("A step of the first quest did not end");
        base.OnDisposed();
    }
}
