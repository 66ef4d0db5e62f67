namespace LocalBackend.MiniGames;

/// <summary>How a player stands in a quiz, also while he is away.</summary>
internal sealed class QuizStanding(bool isResident)
{
    public bool IsResident => isResident;

    public int Score { get; private set; }

    public int RoundScore { get; private set; }

    public int RightInRound { get; private set; }

    public int AnsweredInRound { get; private set; }

    /// <summary>Null until the first round has ended.</summary>
    public bool? IsPaid { get; set; }

    public void BeginRound()
    {
        RoundScore = 0;
        RightInRound = 0;
        AnsweredInRound = 0;
    }

    /// <param name="points">None for a wrong answer.</param>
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
