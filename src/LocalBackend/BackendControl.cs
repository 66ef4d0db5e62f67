using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Creations;
using LocalBackend.MiniGames;
using LocalBackend.Net;
using LocalBackend.Quests;
using LocalBackend.Rewards;
using LocalBackend.Shops;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend;

/// <summary>What a test may do to a running backend; nothing of it can be reached over the wire.</summary>
public sealed class BackendControl
{
    private const int AttemptsOfClients = 4;

    private readonly Backend backend;
    private readonly Faults faults;

    internal BackendControl(Backend backend, Faults faults)
    {
        this.backend = backend;
        this.faults = faults;
    }

    public DateTimeOffset Now => backend.Clock.Now;

    /// <summary>The switches of the props that come and go, as clients are told them today.</summary>
    public IReadOnlyDictionary<string, bool> TownSwitches => new TownSwitches(backend).Today;

    /// <summary>Whether a season or festival begins or ends when this day is over.</summary>
    public bool ChangesTomorrow => new TownSwitches(backend) is var town && !town.Today.ToHashSet().SetEquals(town.At(Now.AddDays(1)));

    /// <summary>Failures that no test ordered, each with its place; empty in a healthy run.</summary>
    public IReadOnlyCollection<string> UnexpectedFailures => faults.Unexpected;

    /// <summary>What clients have sent to the log collector and the analytics services, the latest at the end.</summary>
    public IReadOnlyCollection<ReceivedReport> Reports => backend.Reports.All;

    /// <summary>What lies in the outbox, the latest at the end.</summary>
    public IReadOnlyList<SentMail> Mails => backend.Outbox.Read();

    /// <inheritdoc cref="Backend.OpenPage"/>
    public Func<string, bool>? OpenPage
    {
        set => backend.OpenPage = value;
    }

    public long BalanceOf(string profileId, string currency) =>
        backend.Database.Run(db => db.Number($"select amount from balances where profile_id = {profileId} and currency = {currency}"));

    /// <summary>The item of each entry of a player's inventory.</summary>
    public IReadOnlyList<string> ItemsOf(string profileId) =>
        backend.Database.Run(db => db.All($"select item_id from inventory where profile_id = {profileId}", row => row.GetString(0)));

    /// <summary>How many there are of each item that cannot be used up, in all inventories and unopened gifts.</summary>
    public IReadOnlyDictionary<string, int> CountLastingItems()
    {
        var catalogue = backend.Catalogue;
        var ids = backend.Database.Run(db =>
            db.All($"select item_id from inventory union all select item_id from gifts where inventory_id is null", row => row.GetString(0)));
        return ids.Where(id => catalogue.Item(id) is { IsConsumable: false }).CountBy(id => id).ToDictionary();
    }

    public void AdvanceClock(TimeSpan time) => backend.Clock.Advance(time);

    /// <summary>Moves the clock to a little before midnight, of this day or of the last one before something in the town changes.</summary>
    public void AdvanceToMidnight(TimeSpan before, bool ofChange = false)
    {
        AdvanceClock(Period.Day(Now + before).End - before - Now);
        while (ofChange && !ChangesTomorrow)
            AdvanceClock(TimeSpan.FromDays(1));
    }

    /// <summary>Moves the clock to a time at which a competition of that kind has just begun.</summary>
    public void AdvanceToCompetitionOf(string type)
    {
        var calendar = new CompetitionCalendar(backend.Content);
        while (calendar.At(Now).First(competition => competition.Start <= Now) is var latest && (latest.Type != type || latest.Start < Now.AddHours(-1)))
            AdvanceClock(TimeSpan.FromHours(1));
    }

    /// <summary>Moves the clock to noon on a day of the next month in which a season runs.</summary>
    public void AdvanceToSeason(string name, int day = 1)
    {
        var season = backend.Seasons.All.Single(season => season.Name == name);
        var time = new DateTimeOffset(Now.Year, Now.Month, day, 12, 0, 0, TimeSpan.Zero);
        while (time < Now || !season.IsAt(time))
            time = time.AddMonths(1);
        AdvanceClock(time - Now);
    }

    /// <summary>Lets the next call whose path holds the text fail without being carried out.</summary>
    public void FailOnce(string pathPart = "", int status = 503) => faults.Order(new Fault(pathPart, status));

    /// <summary>Lets the next call whose path holds the text be carried out, while its caller only hears of a timeout.</summary>
    public void LoseAnswerOnce(string pathPart = "") => faults.Order(new Fault(pathPart, null));

    /// <summary>As <see cref="FailOnce"/>, for every attempt that a client makes before it gives up.</summary>
    public void Fail(string pathPart) => faults.Order(new Fault(pathPart, 503), AttemptsOfClients);

    /// <summary>As <see cref="LoseAnswerOnce"/>, for every attempt that a client makes before it gives up.</summary>
    public void LoseAnswers(string pathPart) => faults.Order(new Fault(pathPart, null), AttemptsOfClients);

    public void CancelOrderedFailures() => faults.CancelOrders();

    /// <summary>Lets a player meet others of his country, who belong to his own login.</summary>
    public void AddProfiles(string profileId, IEnumerable<string> names) => backend.Database.Run(db =>
    {
        var own = Profiles.Get(db, profileId);
        foreach (var name in names)
            Profiles.Create(db, own.LoginId, name, own.Culture, Now);
    });

    /// <param name="loginName">With the region, as in "GB|Anna".</param>
    public bool HasPlayer(string loginName) => backend.Database.Run(db => db.Number($"select count(*) from logins where login_name = {loginName}") > 0);

    /// <summary>Adds a player who has the avatar of another, has played for a week and is away; gives the id of his profile.</summary>
    public string AddLookalike(string profileId, string name) => backend.Database.Run(db =>
    {
        var model = Profiles.Get(db, profileId);
        var id = Profiles.Create(db, model.LoginId, name, model.Culture, Now).Id;
        Profiles.RememberGame(db, id, backend.Settings.GameId, Now);
        db.Execute($"insert into attributes select {id}, game_id, avatar_id, {"{}"} from attributes where profile_id = {profileId}");
        for (var day = 1; day <= 7; day++)
            CalendarBook.CountDay(db, id, Now.AddDays(-day));
        return id;
    });

    /// <summary>Gives currency, or takes it with a negative amount.</summary>
    public void Grant(string profileId, string currency, long amount)
    {
        var news = backend.Database.Run(db => Wallets.Change(db, profileId, (currency, amount)));
        backend.Notifications.Send(profileId, PresenceNews.BalanceChanged, news);
    }

    /// <summary>Lets fame and currency wait for a player, and tells him so.</summary>
    public void AddCollect(string profileId, string type, long fame = 0, long coins = 0, long diamonds = 0, string? senderId = null) =>
        Change.Run(backend, change => backend.Collects.Add(change, profileId, new Collect(type, new Amounts(fame, coins, diamonds), senderId)));

    /// <summary>Lets things wait for a player, and tells him so.</summary>
    public void AddItemCollects(string profileId, string type, params string[] itemIds) =>
        Change.Run(backend, change => backend.Collects.AddItems(change, profileId, type, itemIds));

    /// <summary>Rewards a player as play does, with the levels that the fame reaches and their coins.</summary>
    public void Reward(string profileId, long fame = 0, long coins = 0, long diamonds = 0, long pompoms = 0, string rewardId = "Control") =>
        Change.Run(backend, change => backend.Grants.Pay(change, profileId, rewardId, new Amounts(fame, coins, diamonds, pompoms)));

    /// <summary>Rewards a player with the fame that he lacks for a level.</summary>
    public void RaiseTo(string profileId, int level)
    {
        var levels = new Levels(backend.Content);
        Reward(profileId, fame: levels.FameFor(level) - backend.Database.Run(db => (long)levels.ExperienceOf(db, profileId)["xp"]!));
    }

    /// <summary>Pays a player as if he had played a mini-game to the end, without winning.</summary>
    public void PlayGame(string profileId) => Change.Run(backend, change =>
    {
        var rewards = new GameRewards(backend.Grants, backend.Quests);
        var isPaid = rewards.Begin(change, profileId);
        if (isPaid)
            rewards.Pay(change, profileId, [rewards.Part(0, 1)]);
        rewards.End(change, new Dictionary<string, bool> { [profileId] = isPaid }, []);
    });

    /// <summary>What waits for a player because a day, a month or a season was over before he had claimed or spent it.</summary>
    public IReadOnlyList<string> LeftoversOf(string profileId) => backend.Database.Run(db => LeftoversOf(db, profileId));

    /// <summary>What <see cref="LeftoversOf(string)"/> has to be when he comes on the next day.</summary>
    public IReadOnlyList<string> LeftoversTomorrow(string profileId)
    {
        var (due, tomorrow) = (new List<string>(), Period.Day(Now).End);
        try
        {
            backend.Database.Run(db =>
            {
                due.AddRange(LeftoversOf(db, profileId));
                foreach (var (type, amounts, items) in backend.Arrivals.TakeLeftovers(db, profileId, tomorrow).Append(new Leftover("season_over", SeasonCurrency.LeftAt(tomorrow, db, profileId), [])))
                {
                    if (amounts != default)
                        due.Add($"{type} {amounts.Fame} {amounts.Coins} {amounts.Diamonds}");
                    due.AddRange(items.Select(_ => type + " thing"));
                }

                throw new OperationCanceledException("Nothing of it has happened yet");
            });
        }
        catch (OperationCanceledException)
        {
            // The transaction is undone.
        }

        return due;
    }

    /// <summary>Puts copies of an item into a player's inventory without telling his client.</summary>
    public void GrantItem(string profileId, string itemId, int copies = 1)
    {
        var catalogue = backend.Catalogue;
        var item = catalogue.Item(itemId) ?? throw new ArgumentException($"There is no item {itemId}.", nameof(itemId));
        backend.Database.Run(db =>
        {
            for (var copy = 0; copy < copies; copy++)
                new Inventory(catalogue).Add(db, profileId, item, [], Now);
        });
    }

    /// <summary>Lets a guest count as registered, without the questions on the way.</summary>
    public void Register(string profileId) =>
        backend.Database.Run(db => Logins.Update(db, Logins.Find(db, Profiles.Get(db, profileId).LoginId)! with { IsGuest = false }));

    public void GrantVip(string profileId, TimeSpan time) =>
        backend.Database.Run(db => Memberships.Extend(db, profileId, time, Now));

    /// <param name="type">One of the sanctions that clients know, "muteforminutes" for one.</param>
    public void Sanction(string profileId, string type, TimeSpan time)
    {
        backend.Database.Run(db => Sanctions.Impose(db, profileId, type, Now, time));
        backend.Notifications.Send(profileId, PresenceNews.ProfileSanctioned, new JObject
        {
            ["sanctionType"] = type,
            ["sanctionDurationMinutes"] = Sanctions.MinutesUntil(Now + time, Now),
        });
        if (backend.Database.Run(db => Sanctions.IsLocked(db, profileId, Now)))
            backend.Notifications.Expel(profileId);
    }

    public IReadOnlyList<PlayerReport> ReportsBy(string profileId) => backend.Database.Run(db => PlayerReports.Since(db, profileId, DateTimeOffset.UnixEpoch));

    /// <summary>Stores what one player has written to another, without rate or filter, and without telling either client.</summary>
    public void AddMessages(string authorId, string receiverId, params string[] texts) => backend.Database.Run(db =>
    {
        var conversation = Conversations.Begin(db, authorId, receiverId, Now);
        foreach (var text in texts)
            Conversations.Add(db, conversation, authorId, new CheckedText(text, text, [], Risk.None), Now);
    });

    /// <summary>Lets gifts wait for a player, without limits and without telling him. Without a giver they are from an account that is gone.</summary>
    public void AddGifts(string? giverId, string receiverId, params string[] itemIds) => backend.Database.Run(db =>
    {
        foreach (var itemId in itemIds)
            db.Execute($"insert into gifts (id, giver_id, receiver_id, item_id, item_data, given) values ({Ids.New()}, {giverId}, {receiverId}, {itemId}, {"{}"}, {Now})");
    });

    public void GrantAchievement(string profileId, string achievementId) => backend.Database.Run(db =>
        db.Execute($"insert or ignore into achievements (profile_id, id, achieved) values ({profileId}, {achievementId}, {Now})"));

    /// <summary>Does what the parent of a child does on the page that the mail leads to.</summary>
    public void AcceptTermsAsParent(string profileId) => Change.Run(backend, change =>
    {
        if (!ParentalConsent.Give(backend, change, Logins.Find(change.Db, Profiles.Get(change.Db, profileId).LoginId)!))
            throw new InvalidOperationException("The player does not wait for a parent.");
    });

    /// <summary>Registers a guest as an adult who has accepted the terms, which is what it takes to write to others.</summary>
    public void AllowChat(string profileId)
    {
        Register(profileId);
        backend.Database.Run(db =>
        {
            var login = Logins.Find(db, Profiles.Get(db, profileId).LoginId)!;
            (LegalState.Of(db, login, Now) with { YearOfBirth = Now.Year - 30, AcceptedBy = TermsAcceptance.Player }).Save(db, login.Id);
        });
    }

    /// <summary>Publishes a creation with a picture and without a document; gives its id.</summary>
    public string AddCreation(string profileId, string type, string title, byte[] picture) => backend.Database.Run(db => CreationStore.Add(
        db, profileId, type, new Upload(type, title, "Public", [profileId], "snapshot", [new Resource("snapshot", "png", picture), new Resource("preview", "png", picture)]), Now).Id);

    /// <summary>Shows a private creation to all, whatever is in it.</summary>
    public void ShowUnchecked(string creationId) => backend.Database.Run(db => db.Execute($"update creations set privacy_status = 'Public' where id = {creationId}"));

    /// <summary>Makes the files unreadable from which all draw a player's avatar.</summary>
    public void DamageAvatar(string profileId) => backend.Database.Run(db => db.Execute($"""
        update resources set data = {new byte[] { 1, 0, 0, 0, 1, 255, 255 }}
        where type = {WornThings.ResourceType} and creation_id in (select id from creations where owner = {profileId} and type = {CreationStore.Avatar})
        """));

    /// <summary>Keeps a creation as a folder of the content pack, from which the residents' works are taken.</summary>
    public void PackCreation(string creationId, string folder) => backend.Database.Run(db => PackedCreation.Pack(db, CreationStore.Find(db, creationId)!, folder));

    /// <summary>Adds its pictures as they are now, for those who speak another language.</summary>
    public void PackPictures(string creationId, string folder, string language) =>
        backend.Database.Run(db => PackedCreation.PackPictures(db, CreationStore.Find(db, creationId)!, folder, language));

    /// <summary>The creations of a player, the oldest first, with their types.</summary>
    public IReadOnlyList<(string Id, string Type)> CreationsOf(string profileId) => backend.Database.Run(db =>
        db.All($"select id, type from creations where owner = {profileId} order by place", row => (row.GetString(0), row.GetString(1))));

    /// <summary>Lets a player love a creation, without a reward for anybody.</summary>
    public void Love(string profileId, string creationId) => backend.Database.Run(db =>
        db.Execute($"insert or replace into reactions values ({creationId}, {profileId}, {"loveit"}, {Now})"));

    /// <summary>Makes the access tokens of a player invalid; the refresh token still works.</summary>
    public void ExpireTokens(string profileId) =>
        backend.Database.Run(db => Logins.ExpireTokens(db, Profiles.Get(db, profileId).LoginId));

    /// <summary>Tells a player of something that has not happened.</summary>
    public void Push(string profileId, string eventName, string payloadJson) => backend.Notifications.Send(profileId, eventName, JObject.Parse(payloadJson));

    /// <summary>Breaks the socket connections of a player.</summary>
    public void DropSockets(string profileId) => backend.Notifications.Drop(profileId);

    /// <summary>Counts for a player's quests what he has not done.</summary>
    public void Count(string profileId, string deed) => Change.Run(backend, change => backend.Quests.Count(change, profileId, deed));

    /// <summary>Makes two players friends and tells both.</summary>
    public void Befriend(string profileId, string otherId)
    {
        backend.Database.Run(db => Friendships.Befriend(db, profileId, otherId, Now));
        backend.Notifications.Send(profileId, PresenceNews.RelationshipCreated, new JObject { ["requesterProfileId"] = otherId });
        backend.Notifications.Send(otherId, PresenceNews.RelationshipCreated, new JObject { ["requesterProfileId"] = profileId });
    }

    /// <summary>Makes two friends "bestFriends" or "sweetHearts" and tells both.</summary>
    public void Label(string profileId, string friendId, string label)
    {
        var request = backend.Database.Run(db =>
        {
            var asked = FriendLabels.Ask(db, profileId, friendId, label, Now);
            FriendLabels.Agree(db, asked, Now);
            return asked;
        });
        foreach (var player in (string[])[profileId, friendId])
            backend.Notifications.Send(player, PresenceNews.LabelRequestAccepted, LabelRoutes.News(request, player));
    }

    /// <summary>Lets the first player block the second, and tells both.</summary>
    public void Block(string profileId, string otherId)
    {
        backend.Database.Run(db => Friendships.Block(db, profileId, otherId, Now));
        Partings.AnnounceBlock(backend.Notifications, profileId, otherId);
    }

    private static IReadOnlyList<string> LeftoversOf(Transaction db, string profileId) => db.All(
        $"""
        select type || ' ' || fame || ' ' || coins || ' ' || diamonds from collects where profile_id = {profileId} and (type = 'season_over' or type like 'unclaimed_%')
        union all select type || ' thing' from item_collects where profile_id = {profileId} and type like 'unclaimed_%'
        """,
        row => row.GetString(0));
}
