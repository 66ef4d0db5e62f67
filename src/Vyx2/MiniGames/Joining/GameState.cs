namespace Vyx2.MiniGames;

/// <summary>The states of a mini-game. The servers use the same names.</summary>
public enum GameState
{
    waiting_for_players = 0,
    game_start = 1,
    round_start = 2,
    turn_start = 3,
    show_challenge = 4,
    waiting_for_answer = 5,
    turn_end = 6,
    round_end = 7,
    game_end = 8,
    judging_phase = 9,
    dressup_phase = 10,
    showoff_phase = 11,
    rating_phase = 12,
    winner_phase = 13,
}
