/*
 * Describes the quiz to the mini-game code: its type, scene, picture and name, and a new
 * QuizService for each CreateService call.
 */
namespace Vyx2.MiniGames;

public sealed class QuizFactory : MiniGameFactory
{
    public override MiniGameType Type => MiniGameType.Quiz;

    /// <summary>
    /// MiniGameHelper.IsMiniGameScene repeats this literal, so both must change together.
    /// </summary>
    public override string SceneName => "MG_Quiz";

    public override string Snapshot => "chatroom_shapshots_glintquiz";

    public override string NameKey => "VYX2_QUIZ_GLINTQUIZ";

    public override MiniGameService CreateService() => new QuizService();
}
