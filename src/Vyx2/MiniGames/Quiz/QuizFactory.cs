using Vyx2.Quests;

namespace Vyx2.MiniGames;

public sealed class QuizFactory : MiniGameFactory
{
    public override MiniGameType Type => MiniGameType.Quiz;

    public override string SceneName => "MG_Quiz";

    public override string Snapshot => "chatroom_shapshots_glintquiz";

    public override string NameKey => "VYX2_QUIZ_GLINTQUIZ";

    /// <summary>The activity bar is between the podiums and the panel with the news.</summary>
    public override float ActivityBarHeight => 490f;

    public override IntroQuestId? ChosenStep => IntroQuestId.intro_quest_2022_play_3_ClickQuiz;

    public override MiniGameService CreateService() => new QuizService();
}
