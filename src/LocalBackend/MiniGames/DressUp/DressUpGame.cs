using LocalBackend.Rewards;
using LocalBackend.Rooms;
using LocalBackend.Shops;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.MiniGames;

/// <summary>Three rounds in which all dress for a theme, from garments that they are dealt, and then rate each other.</summary>
internal sealed class DressUpGame(GameRoom room, DressUpDeck deck, GameRewards rewards) : GameOfRounds(room, rewards, ToSettle)
{

    private const int MostStars = 5;

    /// <summary>What somebody gives whom he does not rate.</summary>
    private const int UsualStars = 3;
    private const int LongestList = 60;

    /// <summary>Seconds that the stage needs to show each step, and players to dress and to rate.</summary>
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

    /// <summary>Rings earlier where nobody needs the rest of the time.</summary>
    private GameAlarm? sooner;
    private DressUpTheme? theme;

    public override bool IsOpenToResidents => Phase is GamePhase.WaitingForPlayers or GamePhase.GameStart or GamePhase.RoundStart;

    private bool IsDressed => Phase is GamePhase.ShowOff or GamePhase.Rating or GamePhase.Winner or GamePhase.RoundEnd;

    public override void Enter(GamePlayer player)
    {
        if (!contestants.TryGetValue(player.ProfileId, out var contestant))
            contestants[player.ProfileId] = contestant = new DressUpContestant();
        contestant.IsLate = IsDressed || Phase == GamePhase.GameEnd;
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
                player.Send(DressUpMessage.Init, Describe(Of(player)));
                GoSoonerIfAllAreDone();
            });
    }

    public override void Leave(GamePlayer player)
    {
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

    protected override int ScoreOf(GamePlayer player) => Of(player).Score;

    protected override bool? IsPaid(GamePlayer player) => Of(player).IsPaid;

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

    /// <summary>Asked anew whenever somebody comes or goes. With nobody there a phase lasts its time, for a lost line may be back soon.</summary>
    private void GoSoonerIfAllAreDone()
    {
        if (Phase == GamePhase.DressUp)
            ShowOffSoonIfAllAreReady();
        else if (Phase == GamePhase.Rating)
            CheckRatings();
    }

    /// <summary>Those whom a player can rate.</summary>
    private IEnumerable<GamePlayer> RatedBy(GamePlayer player) => Room.Players.Where(other => other != player && Of(other) is { HasDressed: true, IsLate: false });

    private void GoSoonerIf(Func<GamePlayer, bool> isDone, double seconds, Action then)
    {
        sooner?.Cancel();
        sooner = Room.People.Any() && Room.People.All(isDone) ? Room.After(seconds, then) : null;
    }

    private void BeginRound()
    {
        Round++;
        theme = deck.DrawTheme();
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

    /// <summary>Whoever comes back begins in his own clothes, with what he was dealt before.</summary>
    private void Dress(GamePlayer player)
    {
        var contestant = Of(player);
        (contestant.HasDressed, contestant.IsReady) = (true, player.Resident is not null);
        if (contestant.Offered.Count == 0)
            contestant.Offer(deck.Deal(theme!, contestant.Gender, contestant.Dealt, Room.Random));
        contestant.Wear(player.Resident is { } resident ? DressUpTaste.Choose(resident, theme!, contestant.Offered, Room.Random) : [], []);
    }

    /// <summary>Whoever goes back to his wardrobe in time has the rest of it.</summary>
    private void ShowOffSoonIfAllAreReady() => GoSoonerIf(player => Of(player).IsReady, ToSettle, ShowOff);

    /// <summary>A new selection costs a diamond. Where the curtain was faster, the player has his diamond back.</summary>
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
        Room.SendToAll(DressUpMessage.ShowOff, new JObject { ["allPlayerOutfits"] = Outfits() });
        Go(GamePhase.ShowOff, ToShowOff, BeginRating);
        foreach (var player in Room.People)
        {
            var contestant = Of(player);
            if (contestant is { HasDressed: true, IsPaid: null })
                Room.Ask(change => Rewards.Begin(change, player.ProfileId), isPaid => contestant.IsPaid = isPaid);
        }
    }

    private void BeginRating()
    {
        foreach (var player in Room.Players)
            player.Send(DressUpMessage.Rating, new JObject { ["estimatedRatingBonus"] = RatingBonus(player).Fame });
        Go(GamePhase.Rating, ToRate, FindWinners);
    }

    /// <summary>The half of a round's fame that is paid when everybody has his stars.</summary>
    private Amounts RatingBonus(GamePlayer player) =>
        Of(player).IsPaid == true && RatedBy(player).Any() ? GameRewards.Share(new Amounts(Rewards.Part(Round - 1, Rounds).Fame), 0, 2) : default;

    private void Rate(GamePlayer player, DressUpContestant contestant, string profileId, int stars)
    {
        if (stars is < 1 or > MostStars || !RatedBy(player).Any(other => other.ProfileId == profileId))
            return;

        contestant.Ratings[profileId] = stars;
        CheckRatings();
    }

    /// <summary>Goes on when nobody is left to be rated, but leaves time to think again.</summary>
    private void CheckRatings()
    {
        foreach (var player in Room.People.Where(player => !Of(player).HasRatingBonus && HasRatedAll(player)))
        {
            Of(player).HasRatingBonus = true;
            if (RatingBonus(player) is { Fame: > 0 } bonus)
            {
                Room.Ask(change =>
                {
                    Rewards.Pay(change, player.ProfileId, [bonus]);
                    return true;
                });
            }
        }

        GoSoonerIf(HasRatedAll, ToChangeMind, FindWinners);
    }

    private bool HasRatedAll(GamePlayer player) => RatedBy(player).Any() && RatedBy(player).All(other => Of(player).Ratings.ContainsKey(other.ProfileId));

    private void FindWinners()
    {
        foreach (var player in Room.Players)
        {
            foreach (var other in player.Resident is null ? [] : RatedBy(player))
                Of(player).Ratings[other.ProfileId] = DressUpTaste.Rate(player.Resident!, theme!, Of(other).Equipped);
        }

        var dressed = Room.Players.Where(player => Of(player).HasDressed).ToArray();
        foreach (var player in dressed)
            Of(player).EndRound(Room.Players.Where(other => other != player).Sum(other => Of(other).Ratings.GetValueOrDefault(player.ProfileId, UsualStars)));
        CountRound();
        Room.SendToAll(DressUpMessage.Winner, new JObject
        {
            ["playerScores"] = new JArray(dressed.Select(player => new JObject { ["profileId"] = player.ProfileId, ["roundScore"] = Of(player).RoundScore })),
        });
        Go(GamePhase.Winner, ToFindWinners, EndRound);
    }

    /// <summary>As soon as the winners are known, for many leave then.</summary>
    private void CountRound()
    {
        foreach (var player in Room.People.Where(player => Of(player).HasTakenPart))
        {
            Room.Ask(change =>
            {
                Rewards.CountRound(change, player.ProfileId);
                return true;
            });
        }
    }

    private void EndRound()
    {
        var whole = Rewards.Part(Round - 1, Rounds);
        foreach (var player in Room.People)
        {
            var hasEarned = Of(player) is { IsPaid: true, HasTakenPart: true };
            var reward = hasEarned ? whole with { Fame = whole.Fame - GameRewards.Share(new Amounts(whole.Fame), 0, 2).Fame } : default;
            if (hasEarned)
            {
                Room.Ask(change =>
                {
                    Rewards.Pay(change, player.ProfileId, [reward]);
                    return true;
                });
            }

            player.Send(DressUpMessage.RoundEnd, new JObject { ["reward"] = new JObject { ["xp"] = reward.Fame, ["softCurrency"] = reward.Coins } });
        }

        Go(GamePhase.RoundEnd, ToReward, Round < Rounds ? BeginRound : EndGame);
    }

    private void EndGame()
    {
        Finish(DressUpMessage.GameEnd);
        Go(GamePhase.GameEnd, ToShowResults, GoOn);
    }

    private JObject Describe(DressUpContestant contestant) => new()
    {
        ["state"] = Phase,

        // Clients count the round that is about to begin themselves.
        ["currentRound"] = Phase == GamePhase.RoundStart ? Round - 1 : Round,
        ["roundsPerGame"] = Rounds,
        ["timeToDressUpInSeconds"] = WholeSeconds(ToDress),
        ["timeToRateInSeconds"] = WholeSeconds(ToRate),
        ["remainingTimeToNextPhase"] = Next is null ? 0 : (int)Math.Max(0, (Next.Due - Room.Now).TotalMilliseconds),
        ["theme"] = Phase is GamePhase.WaitingForPlayers or GamePhase.GameStart or GamePhase.RoundStart ? null : theme?.Key,
        ["playerScores"] = Scores(),
        ["gameEndStateDurationSeconds"] = WholeSeconds(ToShowResults),
        ["items"] = Phase == GamePhase.DressUp ? Describe(contestant.Offered) : null,
        ["allPlayerOutfits"] = IsDressed ? Outfits() : null,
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

    private JArray Outfits() => new(Room.Players.Where(player => Of(player).HasDressed).Select(player => new JObject
    {
        ["profileId"] = player.ProfileId,
        ["equipped"] = Describe(Of(player).Equipped.Select(deck.Find)),
        ["unequipped"] = new JArray(Of(player).Unequipped),
    }));
}
