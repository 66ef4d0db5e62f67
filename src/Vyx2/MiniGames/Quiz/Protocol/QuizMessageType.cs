/*
 * Names the quiz messages on the socket. QuizService uses ANSWER and GAME_WIN_CONTINUE in both
 * directions, with different content each way.
 */
namespace Vyx2.MiniGames;

public static class QuizMessageType
{
    public const string INIT = "quiz:init";
    public const string CHALLENGE = "quiz:chal";
    public const string ANSWER = "quiz:answer";
    public const string REVEAL = "quiz:reveal";
    public const string ROUND_WINNER = "quiz:roundend";
    public const string GAME_WINNER = "quiz:gameend";
    public const string GAME_WIN_CONTINUE = "quiz:newgameready";
}
