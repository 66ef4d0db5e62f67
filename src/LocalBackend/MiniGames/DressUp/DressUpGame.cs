using LocalBackend.Rewards;
using LocalBackend.Rooms;
using LocalBackend.Shops;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.MiniGames;

/// <summary>
/// The dress-up contest. In each of three rounds, all players dress for a theme with garments that they are offered, and then rate each other.
/// </summary>
internal sealed class DressUpGame(GameRoom room, DressUpDeck deck, GameRewards rewards) : GameOfRounds(room, rewards, ToSettle)
{

    private const int MostStars = 5;

    /// <summary>Stars for a player whom somebody has not rated.</summary>
    private const int UsualStars = 3;
    private const int LongestList = 60;

    // How many seconds each phase takes, long enough for clients to show each step and for players to dress and to rate.
    private const double ToSettle = 2;
    private const double ToBegin = 1;
    private const double ToAnnounceRound = 3;
    private const double ToUnveil = 4.5;
    private const double ToDress = 90;
    private const double ToShowOff = 6;
    private const double ToRate = 30;
    private const double ToChangeMind = 3;
    private const double ToFindWinners = 10;
    private const double ToReward = 5;

    private readonly Dictionary<string, DressUpContestant> contestants = [];

    /// <summary>Ends the phase early if all players are done with it; null otherwise.</summary>
    private GameAlarm? sooner;
    private DressUpTheme? theme;

    public override bool IsOpenToResidents => Phase is GamePhase.WaitingForPlayers or GamePhase.GameStart or GamePhase.RoundStart;

    /// <summary>The reward for a round without the fame that a player gets for rating everybody.</summary>
    private Amounts RoundReward
    {
        get
        {
            var whole = Rewards.Part(Round - 1, Rounds);
            return whole with { Fame = whole.Fame - GameRewards.Share(new Amounts(whole.Fame), 0, 2).Fame };
        }
    }

    private bool IsDressed => Phase is GamePhase.ShowOff or GamePhase.Rating or GamePhase.Winner or GamePhase.RoundEnd;

    public override void Enter(GamePlayer player)
    {
        base.Enter(player);
        if (!contestants.TryGetValue(player.ProfileId, out var contestant))
            contestants[player.ProfileId] = contestant = new DressUpContestant();
        contestant.IsLate = !contestant.HasDressed && (IsDressed || Phase == GamePhase.GameEnd);
        if (Phase == GamePhase.WaitingForPlayers)
            BeginSoon();
        Room.Ask(
            change => Order.GenderOf(change.Db, player.ProfileId),
            gender =>
            {
                if (!Room.Players.Contains(player))
                    return;

                Of(player).Gender = gender == ItemsGender.Boy ? "boy" : "girl";
                if (Phase == GamePhase.DressUp)
                    Dress(player);
                if (IsDressed)
                    TakePart(player);
                player.Send(DressUpMessage.Init, Describe(player));
                GoSoonerIfAllAreDone();
            });
    }

    public override void Leave(GamePlayer player)
    {
        base.Leave(player);
        if (Phase == GamePhase.WaitingForPlayers)
            BeginSoon();
        else if (Phase == GamePhase.GameEnd)
            GoOnIfAllAreReady();
        else
            GoSoonerIfAllAreDone();
    }

    public override void Hear(GamePlayer player, string name, JObject content)
    {
        var contestant = contestants[player.ProfileId];
        switch (name)
        {
            case DressUpMessage.SetGender:
                contestant.Gender = content.Text("gender") == "boy" ? "boy" : "girl";
                break;
            case DressUpMessage.Outfit when Phase == GamePhase.DressUp:
                contestant.Wear(Ids(content, "equipped"), Ids(content, "unequipped"));
                break;
            case DressUpMessage.Done when Phase == GamePhase.DressUp:
                contestant.IsReady = content.Flag("ready");
                ShowOffSoonIfAllAreReady();
                break;
            case DressUpMessage.Refresh when Phase == GamePhase.DressUp:
                SellSelection(player, contestant);
                break;
            case DressUpMessage.Rate when Phase == GamePhase.Rating:
                Rate(player, contestant, content.Text("profileId"), content.Number("rating"));
                break;
            case DressUpMessage.PlayAgain when IsNowReady(player):
                GoOnIfAllAreReady();
                break;
        }
    }

    protected override GameStanding StandingOf(GamePlayer player) => Of(player);

    /// <summary>Who has lost his line is rated for what he wears, though nobody sees him and can give him stars.</summary>
    protected override bool HasDonePart(GamePlayer player) => Phase is GamePhase.Winner or GamePhase.RoundEnd
        || (player.HasLostLine && Of(player).HasTakenPart && Phase is GamePhase.DressUp or GamePhase.ShowOff or GamePhase.Rating)
        || (Phase == GamePhase.Rating && HasRatedAll(player, Contenders.Where(other => !other.HasLostLine)));

    protected override void RewardRound(GamePlayer player)
    {
        TakePart(player);
        CountRound(player.ProfileId, Of(player));
        PayRound(player.ProfileId, Of(player));
    }

    protected override void Go(string phase, double seconds, Action then)
    {
        sooner?.Cancel();
        base.Go(phase, seconds, then);
    }

    protected override void BeginGame()
    {
        foreach (var gone in contestants.Keys.Except(Room.Players.Select(player => player.ProfileId)).ToArray())
            contestants.Remove(gone);
        foreach (var (id, former) in contestants.ToArray())
            contestants[id] = new DressUpContestant { Gender = former.Gender };
        Round = 0;
        Announce(GamePhase.GameStart, ToBegin, BeginRound);
    }

    private static IEnumerable<string> Ids(JObject content, string key) => content[key] is JArray { Count: <= LongestList } list
        ? [.. list.Select(entry => entry is JValue { Value: string { Length: <= LongestList } id } ? id : throw new MalformedMessage())]
        : throw new MalformedMessage();

    private DressUpContestant Of(GamePlayer player) => contestants[player.ProfileId];

    /// <summary>
    /// Checks again whether the phase can end early, after somebody has joined or left. If all are gone, it goes on, since they may soon be back.
    /// </summary>
    private void GoSoonerIfAllAreDone()
    {
        if (Phase == GamePhase.DressUp)
            ShowOffSoonIfAllAreReady();
        else if (Phase == GamePhase.Rating)
            CheckRatings();
    }

    /// <summary>The others whom a player can rate.</summary>
    private IEnumerable<GamePlayer> RatedBy(GamePlayer player, IEnumerable<GamePlayer> players) =>
        players.Where(other => other != player && Of(other) is { HasDressed: true, IsLate: false });

    private void GoSoonerIf(Func<GamePlayer, bool> isDone, double seconds, Action then)
    {
        sooner?.Cancel();
        sooner = Room.People.Any() && Room.People.All(isDone) ? Room.After(seconds, then) : null;
    }

    private void BeginRound()
    {
        Round++;
        var drawn = theme = deck.DrawTheme();
        Room.Ask(change => deck.Store(change.Db, drawn));
        foreach (var contestant in contestants.Values)
            contestant.BeginRound();
        Announce(GamePhase.RoundStart, ToAnnounceRound, Unveil);
    }

    private void Unveil()
    {
        Room.SendToAll(DressUpMessage.Theme, new JObject { ["theme"] = theme!.Key });
        Go(GamePhase.ShowChallenge, ToUnveil, BeginDressing);
    }

    private void BeginDressing()
    {
        foreach (var player in Room.Players)
        {
            Dress(player);
            player.Send(DressUpMessage.Wardrobe, new JObject { ["items"] = Describe(Of(player).Offered) });
        }

        Announce(GamePhase.DressUp, ToDress, ShowOff);
    }

    /// <summary>
    /// Starts the dressing phase for a player, who wears own clothes at first. After a lost connection, the same garments are offered again, and he still wears
    /// what he had chosen.
    /// </summary>
    private void Dress(GamePlayer player)
    {
        var contestant = Of(player);
        contestant.IsReady = player.Resident is not null;
        if (contestant.HasDressed)
            return;

        contestant.HasDressed = true;
        contestant.Offer(deck.Deal(theme!, contestant.Gender, contestant.Dealt, Room.Random));
        contestant.Wear(player.Resident is { } resident ? DressUpTaste.Choose(resident, theme!, contestant.Offered, Room.Random) : [], []);
    }

    /// <summary>Ends the dressing phase soon if all players are ready. A player who goes back to the wardrobe in time stops this.</summary>
    private void ShowOffSoonIfAllAreReady() => GoSoonerIf(player => Of(player).IsReady, ToSettle, ShowOff);

    /// <summary>Offers new garments for a diamond. If the dressing phase ends during the payment, the diamond is given back.</summary>
    private void SellSelection(GamePlayer player, DressUpContestant contestant)
    {
        var ofRound = Round;
        Room.Ask(change => TryCharge(change, player.ProfileId), isPaid =>
        {
            if (isPaid && (Phase != GamePhase.DressUp || Round != ofRound))
                Room.Ask(change => Charge(change, player.ProfileId, 1));
            if (!isPaid || Phase != GamePhase.DressUp || Round != ofRound)
            {
                player.Send(DressUpMessage.Refresh, new JObject { ["error"] = isPaid ? "TooLate" : "InsufficientCurrency" });
                return;
            }

            contestant.Offer(deck.Deal(theme!, contestant.Gender, contestant.Dealt, Room.Random));
            player.Send(DressUpMessage.Refresh, new JObject { ["items"] = Describe(contestant.Offered), ["error"] = "" });
        });
    }

    private static bool TryCharge(IChange change, string profileId) =>
        change.Db.Number($"select amount from balances where profile_id = {profileId} and currency = 'hard'") > 0 && Charge(change, profileId, -1);

    private static bool Charge(IChange change, string profileId, int diamonds)
    {
        change.Notify(profileId, PresenceNews.BalanceChanged, Wallets.Change(change.Db, profileId, ("hard", diamonds)));
        return true;
    }

    private void ShowOff()
    {
        Room.SendToAll(DressUpMessage.ShowOff, new JObject { ["allPlayerOutfits"] = Outfits(contestants.Keys) });
        Go(GamePhase.ShowOff, ToShowOff, BeginRating);
        foreach (var player in Contenders.Where(player => player.Resident is null))
            TakePart(player);
    }

    /// <summary>Lets a player's outfit of this round count, also if he comes back only after the dressing.</summary>
    private void TakePart(GamePlayer player)
    {
        var contestant = Of(player);
        contestant.HasPlayed |= contestant.HasDressed;
        if (contestant is { HasDressed: true, IsPaid: null })
            Room.Ask(change => Rewards.MayPay(change, player.ProfileId, contestant), isPaid => contestant.IsPaid = isPaid);
    }

    private void BeginRating()
    {
        foreach (var player in Room.Players)
            player.Send(DressUpMessage.Rating, new JObject { ["estimatedRatingBonus"] = RatingBonus(player).Fame });
        Go(GamePhase.Rating, ToRate, FindWinners);
    }

    /// <summary>The half of a round's fame that a player gets for rating everybody.</summary>
    private Amounts RatingBonus(GamePlayer player) =>
        Of(player).IsPaid == true && RatedBy(player, Room.Players).Any() ? GameRewards.Share(new Amounts(Rewards.Part(Round - 1, Rounds).Fame), 0, 2) : default;

    private void Rate(GamePlayer player, DressUpContestant contestant, string profileId, int stars)
    {
        if (stars is < 1 or > MostStars || RatedBy(player, Room.Players).FirstOrDefault(other => player.KnownResidents.IdOf(other.ProfileId) == profileId) is not { } rated)
            return;

        contestant.Ratings[rated.ProfileId] = stars;
        CheckRatings();
    }

    /// <summary>Pays players who have rated everybody. If all have, the phase ends soon, with some time left to change a rating.</summary>
    private void CheckRatings()
    {
        foreach (var player in Room.People.Where(player => !Of(player).HasRatingBonus && HasRatedAll(player)))
        {
            Of(player).HasRatingBonus = true;
            if (RatingBonus(player) is { Fame: > 0 } bonus)
                Room.Ask(change => Rewards.Pay(change, player.ProfileId, Of(player), bonus));
        }

        GoSoonerIf(HasRatedAll, ToChangeMind, FindWinners);
    }

    private bool HasRatedAll(GamePlayer player) => HasRatedAll(player, Room.Players);

    private bool HasRatedAll(GamePlayer player, IEnumerable<GamePlayer> players) =>
        RatedBy(player, players).Any() && RatedBy(player, players).All(other => Of(player).Ratings.ContainsKey(other.ProfileId));

    private void FindWinners()
    {
        foreach (var player in Room.Players)
        {
            foreach (var other in player.Resident is null ? [] : RatedBy(player, Contenders))
                Of(player).Ratings[other.ProfileId] = DressUpTaste.Rate(player.Resident!, theme!, Of(other).Equipped);
        }

        foreach (var player in Contenders.Where(player => Of(player).HasDressed))
            Of(player).EndRound(Contenders.Where(other => other != player).Sum(other => Of(other).Ratings.GetValueOrDefault(player.ProfileId, UsualStars)));

        // Many players leave as soon as the winners are known.
        foreach (var player in Contenders.Where(player => player.Resident is null))
            CountRound(player.ProfileId, Of(player));
        Room.SendToAll(DressUpMessage.Winner, new JObject
        {
            ["playerScores"] = new JArray(Room.Players.Where(player => Of(player).HasDressed).Select(player => new JObject { ["profileId"] = player.ProfileId, ["roundScore"] = Of(player).RoundScore })),
        });
        Go(GamePhase.Winner, ToFindWinners, EndRound);
    }

    private void CountRound(string profileId, DressUpContestant contestant)
    {
        if (!contestant.HasTakenPart || contestant.IsRoundCounted)
            return;

        contestant.IsRoundCounted = true;
        Room.Ask(change => Rewards.CountRound(change, profileId));
    }

    private void PayRound(string profileId, DressUpContestant contestant)
    {
        if (!IsEarner(contestant) || contestant.IsRoundPaid)
            return;

        var reward = RoundReward;
        contestant.IsRoundPaid = true;
        Room.Ask(change => Rewards.Pay(change, profileId, contestant, reward));
    }

    /// <summary>Ends a round. Everybody who has taken part in it is paid, even after losing the connection.</summary>
    private void EndRound()
    {
        foreach (var (profileId, contestant) in contestants)
            PayRound(profileId, contestant);

        foreach (var player in Room.People)
        {
            var reward = IsEarner(Of(player)) ? RoundReward : default;
            player.Send(DressUpMessage.RoundEnd, new JObject
            {
                ["reward"] = new JObject { ["xp"] = reward.Fame, ["softCurrency"] = reward.Coins, ["isDayPaid"] = Of(player).IsPaid == false },
            });
        }

        Go(GamePhase.RoundEnd, ToReward, Round < Rounds ? BeginRound : EndGame);
    }

    private static bool IsEarner(DressUpContestant contestant) => contestant is { IsPaid: true, HasTakenPart: true };

    private void EndGame()
    {
        Finish(DressUpMessage.GameEnd);
        Go(GamePhase.GameEnd, ToShowResults, GoOn);
    }

    private JObject Describe(GamePlayer newcomer) => new()
    {
        ["state"] = Phase,

        // While a round is being announced, clients have not counted it yet and do so themselves.
        ["currentRound"] = Phase == GamePhase.RoundStart ? Round - 1 : Round,
        ["roundsPerGame"] = Rounds,
        ["timeToDressUpInSeconds"] = WholeSeconds(ToDress),
        ["timeToRateInSeconds"] = WholeSeconds(ToRate),
        ["remainingTimeToNextPhase"] = Next is null ? 0 : (int)Math.Max(0, (Next.Due - Room.Now).TotalMilliseconds),
        ["theme"] = Phase is GamePhase.WaitingForPlayers or GamePhase.GameStart or GamePhase.RoundStart ? null : theme?.Key,
        ["playerScores"] = Scores(),
        ["gameEndStateDurationSeconds"] = WholeSeconds(ToShowResults),
        ["items"] = Phase == GamePhase.DressUp ? Describe(Of(newcomer).Offered) : null,
        ["allPlayerOutfits"] = IsDressed ? Outfits(contestants.Keys) : Phase == GamePhase.DressUp ? Outfits([newcomer.ProfileId]) : null,
        ["latePlayers"] = new JArray(Room.Players.Where(player => Of(player).IsLate).Select(player => player.ProfileId)),
        ["estimatedRatingBonus"] = 0,
        ["defaultRatingValue"] = UsualStars,
    };

    private int WholeSeconds(double seconds) => (int)Math.Ceiling(Room.Span(seconds).TotalSeconds);

    private static JArray Describe(IEnumerable<Item> items) => new(items.Select(item => new JObject
    {
        ["graphicsResourceIdentifier"] = item.Id,
        ["lookUpId"] = item.Id,
        ["nameResourceIdentifier"] = item.NameKey,
        ["tagIds"] = new JArray(item.Tags.Select(tag => tag.Id)),
        ["additionalData"] = new JObject
        {
            ["ZephraData"] = new JObject { ["DefaultColors"] = item.DefaultColors, ["Snapshot"] = item.PictureKey },
            ["VYX2Data"] = new JObject { ["Type"] = item.Type },
        },
    }));

    /// <summary>Describes what players wear, also those who have lost their line, since they may come back while they can be rated.</summary>
    private JArray Outfits(IEnumerable<string> profileIds) => new(profileIds.Where(id => contestants[id].HasDressed).Select(id => new JObject
    {
        ["profileId"] = id,
        ["equipped"] = Describe(contestants[id].Equipped.Select(deck.Find)),
        ["unequipped"] = new JArray(contestants[id].Unequipped),
    }));
}
