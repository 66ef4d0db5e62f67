using System.Numerics;
using Engine.Drawing;
using Vyx2.Avatars;
using Zephra.Social;

namespace Vyx2.MiniGames;

/// <summary>The row of podiums. It assigns the players to their podiums, and controls all podiums together.</summary>
public class Contestants : ZephraBehaviour
{
    private const int NoSession = -1;

    /// <summary>How far each speech bubble moves, so that questions and scores do not cover it: down, or into the gaps.</summary>
    private static readonly Vector2[] WaysOut = [new(-20f, -52f), new(-138f, -110f), new(138f, -110f), new(20f, -52f)];

    private string[] contestantsProfileIds = [];
    private int[] contestantsSessionIds = [];

    /// <summary>The podiums, in the order in which they are assigned to players.</summary>
    [Authored]
    private Podium[] Podiums { get; set; } = [];

    private IEnumerable<Podium> Seated => Podiums.Where((_, seat) => IsTaken(seat));

    /// <summary>Assigns a podium to a player and loads his avatar. Returns the podium's index, or -1 if none is free.</summary>
    public async Task<int> AddContestant(MiniGameUser user, Profile profile, bool isMyProfile, CancellationToken token)
    {
        var seat = GetEmptyPodiumId(profile);
        if (seat < 0)
            return seat;

        (contestantsProfileIds[seat], contestantsSessionIds[seat]) = (profile.Id ?? "", user.MultiplayerSessionId);
        await Podiums[seat].AddContestant(profile, isMyProfile, token);
        return seat;
    }

    public void RemoveContestant(MiniGameUser user)
    {
        var seat = GetPodiumIdFromUser(user);
        if (seat < 0)
            return;

        (contestantsProfileIds[seat], contestantsSessionIds[seat]) = ("", NoSession);
        Podiums[seat].RemoveContestant();
    }

    public virtual int GetEmptyPodiumId(Profile profile) => Array.IndexOf(contestantsProfileIds, "");

    /// <summary>Returns the index of the podium; -1 if there is none. Free podiums are never found, because they have no session.</summary>
    public int GetPodiumIdFromSessionId(int sessionId) => sessionId == NoSession ? -1 : Array.IndexOf(contestantsSessionIds, sessionId);

    public int GetPodiumIdFromProfileId(string? profileId) => string.IsNullOrEmpty(profileId) ? -1 : Array.IndexOf(contestantsProfileIds, profileId);

    public int GetPodiumIdFromUser(MiniGameUser user) => GetPodiumIdFromSessionId(user.MultiplayerSessionId);

    public VyxAvatarModel? GetAvatarModelInPodium(int seat) => seat < 0 ? null : Podiums[seat].GetAvatarModel();

    /// <summary>Sets the camera that is used to find out which podium the player has tapped.</summary>
    public void SetCamera(Camera camera) => Array.ForEach(Podiums, podium => podium.SetCamera(camera));

    public void SetSpotlights(bool active)
    {
        foreach (var podium in Seated)
            podium.SetSpotlight(active);
    }

    /// <summary>Shows the scores on the podiums. Players who are not in the list have no points yet.</summary>
    public void ShowScores(IReadOnlyList<PlayerGameScore>? scores)
    {
        foreach (var (seat, podium) in Podiums.Index())
            podium.SetScore(IsTaken(seat) ? scores?.FirstOrDefault(score => score.ProfileId == contestantsProfileIds[seat])?.Score ?? 0 : -1);
    }

    public void ShowAnswerResult(IReadOnlyList<string> winners, IReadOnlyList<PlayerGameScore> scores)
    {
        var (right, wrong) = (QuizConstants.EmotesCorrectAnswer.ToList(), QuizConstants.EmotesWrongAnswer.ToList());
        foreach (var (seat, podium) in Podiums.Index().Where(place => IsTaken(place.Index)))
        {
            var isCorrect = winners.Contains(contestantsProfileIds[seat]);
            podium.SetEmote(Draw(isCorrect ? right : wrong), loop: false);
            podium.SetQuestionResult(isCorrect);
        }

        ShowScores(scores);
    }

    public void ShowQuestionStartEmotes() => PlayEach(QuizConstants.EmotesQuestionStart, loop: true);

    public void ShowClappingEmotes() => PlayEach(QuizConstants.EmotesClapping, loop: false);

    public void QuestionAnswered(int sessionId)
    {
        if (GetPodiumIdFromSessionId(sessionId) is >= 0 and var seat)
            Podiums[seat].QuestionAnswered();
    }

    /// <param name="scores">The scores, the best first. They may include players who have left.</param>
    /// <param name="rankings">The rank for each score.</param>
    public void ShowGameRankings(IReadOnlyList<PlayerGameScore> scores, IReadOnlyList<int> rankings)
    {
        var (position, count, formerRank) = (0, 0, -999);
        foreach (var (score, rank) in scores.Zip(rankings))
        {
            var seat = GetPodiumIdFromProfileId(score.ProfileId);
            if (seat < 0)
                continue;

            count++;
            if (rank != formerRank)
                position = count;
            formerRank = rank;
            if (rank == 0)
                continue;

            Podiums[seat].SetEmote(QuizConstants.EmotesRanking[position - 1], loop: true);
            Podiums[seat].SetScoreRank(rank);
        }
    }

    public void SetAllPodiumsToIdle()
    {
        foreach (var podium in Seated)
            podium.SetToIdle();
    }

    /// <param name="progress">The fraction of the time that is left.</param>
    public void SetTimersProgress(float progress)
    {
        foreach (var podium in Seated)
            podium.SetTimerProgress(progress);
    }

    /// <param name="profileId">The player who has sent the message.</param>
    /// <param name="message">The text of the message.</param>
    /// <param name="isUnderBoards">Whether the question and score boards hang so low that they cover the space above the podiums.</param>
    public void SetContestantsChatMessage(string? profileId, string message, bool isUnderBoards)
    {
        if (GetPodiumIdFromProfileId(profileId) is not (>= 0 and var seat))
            return;

        // The gaps are deep enough for a whole message.
        var isInGap = isUnderBoards && seat is 1 or 2;
        Podiums[seat].ShowUserChat(message, isUnderBoards ? WaysOut[seat] : Vector2.Zero, growsDownwards: !isInGap);
    }

    protected override void OnAwake()
    {
        contestantsProfileIds = [.. Podiums.Select(_ => "")];
        contestantsSessionIds = [.. Podiums.Select(_ => NoSession)];
    }

    private static string Draw(List<string> emotes)
    {
        var drawn = emotes[SharedRandom.Range(0, emotes.Count)];
        emotes.Remove(drawn);
        return drawn;
    }

    private bool IsTaken(int seat) => contestantsProfileIds[seat].Length > 0;

    private void PlayEach(IReadOnlyList<string> emotes, bool loop)
    {
        var pool = emotes.ToList();
        foreach (var podium in Seated)
            podium.SetEmote(Draw(pool), loop);
    }
}
