
namespace Vyx2.MiniGames;

/// <summary>The client side of the quiz. Messages from the server raise events; for each message to the server there is a method.</summary>
public sealed class QuizService : MiniGameService
{
    private const int RefusalCode = 3122;

    private Action<QuizState>? initialized;
    private QuizState? initialState;

    /// <summary>Raised when the complete state has arrived. A handler that is added afterwards is called once, immediately.</summary>
    public event Action<QuizState>? Initialized
    {
        add
        {
            if (initialState is { } state)
                value?.Invoke(state);
            else
                initialized += value;
        }

        remove => initialized -= value;
    }

    public event Action<GameState>? StateChanged;

    /// <summary>Raised with the localization keys of a new question and its answers.</summary>
    public event Action<string?, IReadOnlyList<string>>? Challenge;

    /// <summary>Raised with the session id of another player who has answered.</summary>
    public event Action<int>? OtherPlayerAnswer;

    /// <summary>Raised with the number of the correct answer, the profile ids of the players who have given it, and the scores.</summary>
    public event Action<int, IReadOnlyList<string>, IReadOnlyList<PlayerGameScore>>? Reveal;

    public event Action<IReadOnlyList<PlayerRoundScore>, IReadOnlyList<QuizRoundReward>, bool>? RoundWinner;

    public event Action<IReadOnlyList<PlayerGameScore>>? GameWinner;

    /// <summary>Raised with the session id of a player who wants to play another game.</summary>
    public event Action<int>? GameWinContinue;

    public void SendAnswer(int answer) => Connection?.Send(QuizMessageType.ANSWER, new QuizAnswerPayload(answer));

    public void SendGameWinContinue() => Connection?.Send(QuizMessageType.GAME_WIN_CONTINUE);

    protected override void RegisterGameEvents()
    {
        var connection = Connection!;
        connection.AddHandler<GameStateChangedPayload>(MiniGameEvent.GameState, OnGameState);
        connection.AddHandler<QuizInitPayload>(QuizMessageType.INIT, OnInit);
        connection.AddHandler<QuizChallengePayload>(QuizMessageType.CHALLENGE, payload => Challenge?.Invoke(payload.Question, payload.Answers ?? []));
        connection.AddHandler<QuizOtherPlayerAnswerPayload>(QuizMessageType.ANSWER, payload => OtherPlayerAnswer?.Invoke(payload.SessionId));
        connection.AddHandler<QuizGameWinnerPayload>(QuizMessageType.GAME_WINNER, payload => GameWinner?.Invoke(payload.PlayerScores ?? []));
        connection.AddHandler<QuizRevealPayload>(
            QuizMessageType.REVEAL, payload => Reveal?.Invoke(payload.CorrectAnswer, payload.Winners ?? [], payload.PlayerScores ?? []));
        connection.AddHandler<QuizRoundWinnerPayload>(
            QuizMessageType.ROUND_WINNER, payload => RoundWinner?.Invoke(payload.PlayerRoundScores ?? [], payload.RewardParts ?? [], payload.IsDayPaid));
        connection.AddHandler<QuizGameWinContinueHandlerPayload>(QuizMessageType.GAME_WIN_CONTINUE, payload => GameWinContinue?.Invoke(payload.SessionId));
    }

    protected override void FailureToConnect() => MiniGamePopups.OfferRetry(RefusalCode, MiniGameType.Quiz);

    private void OnGameState(GameStateChangedPayload payload)
    {
        if (GameStates.TryParse(payload.NewState, out var state))
            StateChanged?.Invoke(state);
    }

    private void OnInit(QuizInitPayload payload)
    {
        if (!GameStates.TryParse(payload.State, out var state))
            throw new FormatException($"A quiz cannot be in the state '{payload.State}'");

        var snapshot = new QuizState
        {
            GameState = state,
            Question = payload.Question,
            Answers = payload.Answers ?? [],
            PlayerRoundScores = [],
            QuizRoundRewards = [],
            PlayerGameScores = payload.PlayerScores ?? [],
            Winners = [],
            TurnsPerRound = payload.TurnsPerRound,
            RoundsPerGame = payload.RoundsPerGame,
            TimeToAnswerInSeconds = payload.TimeToAnswerInSeconds,
            GameEndStateDurationSeconds = payload.GameEndStateDurationSeconds,
            CurrentRound = payload.CurrentRound,
            CurrentTurn = payload.CurrentTurn,
        };
        initialState = snapshot;
        initialized?.Invoke(snapshot);
    }
}
