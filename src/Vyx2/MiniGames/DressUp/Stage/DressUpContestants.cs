/*
 * Seats users on the podiums and passes each phase of the game on to them. Two arrays parallel to
 * the podium row hold the profile and session ids, so an index in them is a podium id; a free
 * place has an empty profile id and the session id -1. Ratings come up from the podiums, are
 * stored by profile id, go out through ProfileRated, and return as a count to the player's own
 * podium. Init supplies the game values that the phase and rating methods read.
 */
using System.Globalization;
using Engine.Drawing;
using Vyx2.Avatars;
using Zephra.Social;

namespace Vyx2.MiniGames;

/// <summary>The row of podiums with the contestants. The player himself always stands on the second one.</summary>
public sealed class DressUpContestants : ZephraBehaviour
{
    public const int MyProfilePodiumId = 1;

    private const int NoSession = -1;

    /// <summary>The player's ratings in this round by profile id, the oldest first.</summary>
    private readonly OrderedDictionary<string, int> profilesRated = [];
    private string[] contestantsProfileIds = [];
    private int[] contestantsSessionIds = [];
    private DressUpGameValue? gameValues;

    /// <inheritdoc cref="DressUpPodium.RatingGiven"/>
    public event Action<string, int, bool>? ProfileRated;

    /// <inheritdoc cref="DressUpPodium.ReadyForJudgment"/>
    public event Action<bool>? ReadyForJudgment;

    public IReadOnlyList<DressUpPodium> Podiums => PodiumRow;

    [Authored]
    private Camera MainCamera { get; set; } = null!;

    /// <summary>The podiums in the order in which they stand on the stage.</summary>
    [Authored]
    private DressUpPodium[] PodiumRow { get; set; } = [];

    /// <summary>
    /// Goes by the podium's own profile, which is set before the avatar has loaded, so a contestant
    /// counts while he is still loading.
    /// </summary>
    private IEnumerable<DressUpPodium> Seated => PodiumRow.Where(podium => podium.ProfileId is not null);

    private DressUpPodium MyPodium => PodiumRow[MyProfilePodiumId];

    /// <summary>
    /// This is the total for the rating bonus: neither the player himself nor late players count
    /// towards it.
    /// </summary>
    private IEnumerable<DressUpPodium> ToBeRated => Seated.Where(podium => !podium.IsMyProfile && !IsLate(podium));

    public void Init(DressUpGameValue values) => gameValues = values;

    public void AddContestantMe(MiniGameUser user, Profile profile, int initialScore, VyxAvatarModel avatarModel)
    {
        UpdateContestant(user, profile, MyProfilePodiumId);
        MyPodium.AddContestantMe(profile, initialScore, avatarModel);
    }

    /// <summary>
    /// Does nothing if no podium is free. The ids are entered before the await, so another
    /// contestant who arrives during loading gets a different podium.
    /// </summary>
    public async Task AddContestant(MiniGameUser user, Profile profile, int initialScore, CancellationToken token)
    {
        if (!TryGetEmptyPodiumId(isMyProfile: false, out var podiumId))
            return;

        UpdateContestant(user, profile, podiumId);
        await PodiumRow[podiumId].AddContestant(profile, initialScore, token);
    }

    public void RemoveContestant(MiniGameUser user)
    {
        // An unknown session gives -1, and then there is nothing to clear.
        var podiumId = GetPodiumIdFromUser(user);
        if (podiumId < 0)
            return;

        (contestantsProfileIds[podiumId], contestantsSessionIds[podiumId]) = ("", NoSession);
        PodiumRow[podiumId].RemoveContestant();
        if (gameValues?.State != GameState.rating_phase)
            return;

        // A departed contestant must no longer count as rated, or the count could exceed the
        // number of podiums to be rated.
        profilesRated.Remove(user.ProfileId ?? "");
        // The oldest remaining rating is raised again with force, although it is unchanged, and
        // this also updates the count. If A had 3 stars and B 5, and A leaves, B's 5 goes out
        // again. With no rating left, only the count is refreshed.
        if (profilesRated.Count > 0)
            OnRatingGiven(profilesRated.GetAt(0).Key, profilesRated.GetAt(0).Value, force: true);
        else if (MyPodium.ProfileId is not null)
            CountRatings();
    }

    /// <summary>
    /// The player's own place is returned without checking whether it is taken. Others get the
    /// first free podium from the left that is not his, so they are tried in the order 0, 2, 3 and
    /// so on; -1 and false mean that all are taken.
    /// </summary>
    public bool TryGetEmptyPodiumId(bool isMyProfile, out int podiumId)
    {
        podiumId = isMyProfile
            ? MyProfilePodiumId
            : Enumerable.Range(0, contestantsProfileIds.Length).Where(id => id != MyProfilePodiumId && contestantsProfileIds[id].Length == 0).FirstOrDefault(-1);
        return podiumId >= 0;
    }

    public void UpdateContestant(MiniGameUser user, Profile profile, int podiumId) =>
        (contestantsProfileIds[podiumId], contestantsSessionIds[podiumId]) = (profile.Id ?? "", user.MultiplayerSessionId);

    public int GetPodiumIdFromUser(MiniGameUser user) => GetPodiumIdFromSessionId(user.MultiplayerSessionId);

    public int GetPodiumIdFromSessionId(int sessionId) => Array.IndexOf(contestantsSessionIds, sessionId);

    public void SetContestantsChatMessage(string? profileId, string message) =>
        Seated.FirstOrDefault(podium => podium.ProfileId == profileId)?.ShowUserChat(message);

    public void ShowChallenge() => Array.ForEach(PodiumRow, podium => podium.SetShowChallenge());

    public void SetDressUpState() => Array.ForEach(PodiumRow, podium => podium.SetDressUpState());

    /// <summary>
    /// The order matters. Each podium's SetRatingState stops its timer and rearms the bonus, so the
    /// reward, the count and the timer of the player's podium have to follow it. Late players are
    /// skipped and get no stars.
    /// </summary>
    public void SetRatingState()
    {
        foreach (var podium in PodiumRow.Where(podium => !IsLate(podium)))
            podium.SetRatingState();
        MyPodium.SetRatingRewardAvailable(gameValues?.RateAllReward ?? 0);
        CountRatings();
        MyPodium.StartRatingTime();
    }

    public void ExitRatingState()
    {
        // Without this, ratings from this round would count towards the bonus of the next.
        profilesRated.Clear();
        Array.ForEach(PodiumRow, podium => podium.ExitRatingState());
    }

    /// <summary>Shows the contestants' outfits. The curtains of the other players open one after another.</summary>
    public void ShowSelectedOutfit(DressUpShowOffPayload? payload)
    {
        var number = 0;
        foreach (var podium in Seated)
        {
            // The player's own podium uses up no number, so the others get 1, 2, 3 in row order.
            // The number is set before the outfit is shown, because showing it starts the
            // animation.
            if (!podium.IsMyProfile)
                podium.SetShowOffNumber(++number);
            if (payload?.AllPlayerOutfits?.Find(outfit => outfit.ProfileId == podium.ProfileId) is { } outfit)
                podium.ShowSelectedOutfit(outfit);
        }
    }

    /// <summary>Shows somebody who was away for a moment as he has dressed, so that he can still be rated.</summary>
    public void ShowAgain(DressUpRevealPlayerPayload outfit)
    {
        // Outfits are visible only in these two phases; at other times, or for somebody without a
        // podium, the call is ignored.
        if (gameValues?.State is not (GameState.showoff_phase or GameState.rating_phase) || Seated.FirstOrDefault(podium => podium.ProfileId == outfit.ProfileId) is not { } back)
            return;

        back.ShowSelectedOutfit(outfit);
        if (gameValues.State != GameState.rating_phase)
            return;

        // The rating has already begun for the others, so his podium joins it now and the total is
        // counted anew.
        back.SetRatingState();
        CountRatings();
    }

    /// <summary>Shows the scores in an order that looks random but is the same for all players.</summary>
    public void OnWinnerPhase()
    {
        // Theme and round number form the seed, for example a theme followed by 2 in round 2, so
        // every player's program draws the same sequence.
        var random = new Random(SameHash(gameValues?.Theme + gameValues?.CurrentRound.ToString(CultureInfo.InvariantCulture)));
        // Podium positions differ between players, because each sees himself on the second one.
        // Sorting by id with ordinal comparison gives all of them the same starting list, whatever
        // their language settings.
        var left = Seated.OrderBy(podium => podium.ProfileId, StringComparer.Ordinal).ToList();
        for (var revealNumber = 1; left.Count > 0; revealNumber++)
        {
            // Drawing from the remaining podiums and removing each one gives every contestant
            // exactly one number from 1 upwards.
            var next = left[random.Next(left.Count)];
            next.RevealScore(revealNumber);
            left.Remove(next);
        }
    }

    public void UpdateRoundScores()
    {
        foreach (var podium in Seated)
        {
            // The last entry for a profile counts. A contestant without an entry keeps the score
            // already on his podium.
            if (gameValues?.RoundScores.LastOrDefault(score => score.ProfileId == podium.ProfileId) is { } own)
                podium.SetScore(own.RoundScore);
        }
    }

    public void SetRoundWinner(IReadOnlySet<string> winners)
    {
        foreach (var podium in Seated)
            podium.SetRoundWinner(winners.Contains(podium.ProfileId!));
    }

    public void RoundEnd() => Array.ForEach(PodiumRow, podium => podium.RoundEnd());

    public void SetPodiumTrigger(int trigger)
    {
        foreach (var podium in Seated)
            podium.SetPodiumTrigger(trigger);
    }

    public void SetGameWinner(IReadOnlyList<RankedScore> rankedScores)
    {
        // Empty podiums are included so that their winner flag is cleared too. Several contestants
        // with rank 1 all win.
        foreach (var podium in PodiumRow)
            podium.SetGameWinner(podium.ProfileId is { } id && rankedScores.FirstOrDefault(score => score.ProfileId == id) is { Rank: 1 });
    }

    protected override void OnAwake()
    {
        // Both arrays get their length from the podium row here, so nobody can be seated before
        // this has run.
        contestantsProfileIds = [.. PodiumRow.Select(_ => "")];
        contestantsSessionIds = [.. PodiumRow.Select(_ => NoSession)];
        foreach (var podium in PodiumRow)
        {
            podium.RatingGiven += OnRatingGiven;
            podium.ReadyForJudgment += OnReadyForJudgment;
            podium.SetCamera(MainCamera);
        }
    }

    protected override void OnDestroyed()
    {
        foreach (var podium in PodiumRow)
        {
            podium.RatingGiven -= OnRatingGiven;
            podium.ReadyForJudgment -= OnReadyForJudgment;
        }
    }

    /// <summary>Returns a hash that is the same on every computer. The hash codes of .NET differ each time a program starts.</summary>
    private static int SameHash(string text) => Engine.Animation.Animator.Hash(text);

    private bool IsLate(DressUpPodium podium) => podium.ProfileId is { } id && gameValues?.LatePlayers.Contains(id) == true;

    private void OnReadyForJudgment(bool ready) => ReadyForJudgment?.Invoke(ready);

    private void OnRatingGiven(string profileId, int rating, bool force)
    {
        // Rating somebody again replaces the value but keeps its place in the order, so the count
        // does not grow.
        profilesRated[profileId] = rating;
        ProfileRated?.Invoke(profileId, rating, force);
        CountRatings();
    }

    private void CountRatings() => MyPodium.SetRatingsLeftForReward(profilesRated.Count, ToBeRated.Count());
}
