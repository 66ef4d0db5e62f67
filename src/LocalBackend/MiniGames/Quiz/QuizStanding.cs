namespace LocalBackend.MiniGames;

/// <summary>The state of a player in a quiz. It is kept while the player is away.</summary>
internal sealed class QuizStanding(bool isResident)
{
    public bool IsResident => isResident;

    public int Score { get; private set; }

    public int RoundScore { get; private set; }

    public int RightInRound { get; private set; }

    public int AnsweredInRound { get; private set; }

    /// <summary>Whether the player is paid for this game; null until the player has answered a question and the round is over.</summary>
    public bool? IsPaid { get; set; }

    public void BeginRound()
    {
        RoundScore = 0;
        RightInRound = 0;
        AnsweredInRound = 0;
    }

    /// <param name="points">Points for the answer; 0 if it was wrong.</param>
    public void Answer(int points)
    {
        AnsweredInRound++;
        if (points == 0)
            return;

        RightInRound++;
        RoundScore += points;
        Score += points;
    }
}
