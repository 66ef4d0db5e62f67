namespace LocalBackend.MiniGames;

/// <summary>The state of a player in a quiz. It is kept while the player is away.</summary>
internal sealed class QuizStanding(bool isResident) : GameStanding
{
    public bool IsResident => isResident;

    public int RoundScore { get; private set; }

    public int RightInRound { get; private set; }

    public int AnsweredInRound { get; private set; }

    public void BeginRound()
    {
        IsRoundPaid = false;
        RoundScore = 0;
        RightInRound = 0;
        AnsweredInRound = 0;
    }

    /// <param name="points">Points for the answer; 0 if it was wrong.</param>
    public void Answer(int points)
    {
        HasPlayed = true;
        AnsweredInRound++;
        if (points == 0)
            return;

        RightInRound++;
        RoundScore += points;
        Score += points;
    }
}
