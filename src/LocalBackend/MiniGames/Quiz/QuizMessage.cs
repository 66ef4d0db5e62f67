/*
 * Names the quiz's socket messages; Answer and PlayAgain go both ways, as QuizGame hears them from
 * one player and tells others.
 */
namespace LocalBackend.MiniGames;

internal static class QuizMessage
{
    public const string Answer = "quiz:answer";
    public const string PlayAgain = "quiz:newgameready";
    public const string Init = "quiz:init";
    public const string Question = "quiz:chal";
    public const string Reveal = "quiz:reveal";
    public const string RoundEnd = "quiz:roundend";
    public const string GameEnd = "quiz:gameend";
}
