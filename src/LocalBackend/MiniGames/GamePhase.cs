/*
 * Holds the phase names that GameOfRounds stores in Phase, compares to steer the game, and sends
 * to clients as newState when it announces a phase.
 */
namespace LocalBackend.MiniGames;

/// <summary>Names of the phases of games. Clients know these names, so they must not change.</summary>
internal static class GamePhase
{
    public const string WaitingForPlayers = "waiting_for_players";
    public const string GameStart = "game_start";
    public const string RoundStart = "round_start";
    public const string TurnStart = "turn_start";
    public const string ShowChallenge = "show_challenge";
    public const string WaitingForAnswer = "waiting_for_answer";
    public const string TurnEnd = "turn_end";
    /// <summary>
    /// Players who left early are still owed something here in round 3, but not in rounds 1 and 2.
    /// </summary>
    public const string RoundEnd = "round_end";
    /// <summary>
    /// IsNowReady accepts players only in this phase.
    /// </summary>
    public const string GameEnd = "game_end";
    public const string DressUp = "dressup_phase";
    public const string ShowOff = "showoff_phase";
    public const string Rating = "rating_phase";
    public const string Winner = "winner_phase";
}
