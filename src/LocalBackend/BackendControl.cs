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

/// <summary>What tests may do to a running backend. None of it can be reached over the network.</summary>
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

    /// <summary>The switches that show seasonal props today, as clients receive them.</summary>
    public IReadOnlyDictionary<string, bool> TownSwitches => new TownSwitches(backend).Today;

    /// <summary>Whether a season or festival begins or ends when this day is over.</summary>
    public bool ChangesTomorrow => new TownSwitches(backend) is var town && !town.Today.ToHashSet().SetEquals(town.At(Now.AddDays(1)));

    /// <summary>Failures that no test has ordered, each with its place. They are empty if all is well.</summary>
    public IReadOnlyCollection<string> UnexpectedFailures => faults.Unexpected;

    /// <summary>Whether a test has ordered failures, so that players may read of them.</summary>
    public bool HasFailedOnPurpose => faults.WereOrdered;

    /// <summary>Everything that clients have sent to the log collector and the analytics services, the latest at the end.</summary>
    public IReadOnlyCollection<ReceivedReport> Reports => backend.Reports.All;

    /// <summary>The mails in the outbox, the latest at the end.</summary>
    public IReadOnlyList<SentMail> Mails => backend.Outbox.Read();

    /// <inheritdoc cref="Backend.OpenPage"/>
    public Func<string, bool>? OpenPage
    {
        set => backend.OpenPage = value;
    }

    public long BalanceOf(string profileId, string currency) =>
        backend.Database.Run(db => db.Number($"select amount from balances where profile_id = {profileId} and currency = {currency}"));

    public int LevelOf(string profileId) => backend.Database.Run(db => (int)new Levels(backend.Content).ExperienceOf(db, profileId)["level"]!);

    /// <summary>All profiles whose items the backend still keeps.</summary>
    public IReadOnlyCollection<string> ProfileIds => backend.Database.Run(db => db.All($"select id from profiles", row => row.GetString(0)));

    /// <summary>The item ids in a player's inventory. An id occurs once for each copy.</summary>
    public IReadOnlyList<string> ItemsOf(string profileId) =>
        backend.Database.Run(db => db.All($"select item_id from inventory where profile_id = {profileId}", row => row.GetString(0)));

    /// <summary>The inventory id of the item that a player carries, or null.</summary>
    public string? HeldBy(string profileId) => backend.Database.Run(db => db.Text($"select inventory_id from held_things where profile_id = {profileId}"));

    /// <summary>Lasting items and works of a player, or of all players, each with its owner and id. Avatars are left out, as new ones replace them.</summary>
    public IReadOnlyList<(string Owner, string Id, string Kind)> Possessions(string? profileId = null)
    {
        var catalogue = backend.Catalogue;
        return backend.Database.Run(db => db.All(
            $"""
            select profile_id, id, item_id from inventory where {profileId} is null or profile_id = {profileId}
            union all select owner, id, type from creations where type <> {CreationStore.Avatar} and ({profileId} is null or owner = {profileId})
            """,
            row => (row.GetString(0), row.GetString(1), Kind: row.GetString(2)))).Where(one => catalogue.Item(one.Kind) is not { IsConsumable: true }).ToList();
    }

    /// <summary>Finds a work in which others see something that neither is free nor has ever been its owner's. Returns a description, or null.</summary>
    public string? FindWorkWithStrangeThings(string profileId) => backend.Database.Run(db =>
        CreationsOf(db, profileId).Select(one => CreationStore.Find(db, one.Id)!).FirstOrDefault(work => !IsAllowed(db, work)) is { } found
            ? $"shows something in \"{found.Title ?? found.Type}\" that is not his"
            : null);

    /// <summary>The season in which a player is; empty if there is none.</summary>
    public string SeasonOf(string profileId) => backend.Database.Run(db => backend.SeasonCurrency.SeasonOf(db, profileId))?.Name ?? "";

    /// <summary>A player's progress in each quest that does not belong to a season, by the quest's id.</summary>
    public IReadOnlyDictionary<string, int> ProgressOf(string profileId) => backend.Database.Run(db =>
    {
        var log = backend.Quests.Open(db, profileId);
        return backend.Quests.OfTypes(db, profileId, ["EventQuest", "StaticDailyQuest", "RandomDailyQuest"]).Where(quest => quest.Season is null)
            .SelectMany(quest => quest.WithParts).Where(log.Has).ToDictionary(quest => quest.Id, log.ProgressOf);
    });

    /// <summary>The state and progress of those quests of a player's season that bring a reward, as in "gift Active 20".</summary>
    public IReadOnlyList<string> SeasonGoalsOf(string profileId) => backend.Database.Run(db =>
    {
        var log = backend.Quests.Open(db, profileId);
        return backend.Quests.OfTypes(db, profileId, [QuestDefinition.SeasonalType]).SelectMany(quest => quest.WithParts)
            .Where(quest => quest.HasReward && log.Has(quest)).Select(quest => $"{quest.Id} {log.StateOf(quest)} {log.ProgressOf(quest)}").ToList();
    });

    /// <summary>Number of copies of each item in all inventories and unopened gifts. Items that can be used up are not counted.</summary>
    public IReadOnlyDictionary<string, int> CountLastingItems()
    {
        var catalogue = backend.Catalogue;
        var ids = backend.Database.Run(db =>
            db.All($"select item_id from inventory union all select item_id from gifts where inventory_id is null", row => row.GetString(0)));
        return ids.Where(id => catalogue.Item(id) is { IsConsumable: false }).CountBy(id => id).ToDictionary();
    }

    public void AdvanceClock(TimeSpan time) => backend.Clock.Advance(time);

    /// <summary>Lets residents make the visits that are due now, which they do within a second anyway.</summary>
    public void LetResidentsVisit() => backend.ResidentVisits.LookAround();

    /// <summary>Moves the clock to shortly before midnight of this day, or of the last day before a season or festival begins or ends.</summary>
    public void AdvanceToMidnight(TimeSpan before, bool ofChange = false)
    {
        AdvanceClock(Period.Day(Now + before).End - before - Now);
        while (ofChange && !ChangesTomorrow)
            AdvanceClock(TimeSpan.FromDays(1));
    }

    /// <summary>Moves the clock to the beginning of a competition of this kind.</summary>
    public void AdvanceToCompetitionOf(string type)
    {
        var calendar = new CompetitionCalendar(backend.Content);
        while (calendar.At(Now).First(competition => competition.Start <= Now) is var latest && (latest.Type != type || latest.Start < Now.AddHours(-1)))
            AdvanceClock(TimeSpan.FromHours(1));
    }

    /// <summary>Moves the clock to the next noon of a day of the month on which a season runs.</summary>
    public void AdvanceToSeason(string name, int day = 1)
    {
        var season = backend.Seasons.All.Single(season => season.Name == name);
        var month = new DateTimeOffset(Now.Year, Now.Month, 1, 12, 0, 0, TimeSpan.Zero);
        AdvanceClock(Enumerable.Range(0, 24).Select(months => month.AddMonths(months).AddDays(day - 1)).First(noon => noon >= Now && season.IsAt(noon)) - Now);
    }

    /// <summary>Makes the next request fail whose path contains the text, or with a status below 300 gives an empty answer. The backend does not carry it out.</summary>
    public void FailOnce(string pathPart = "", int status = 503) => faults.Order(new Fault(pathPart, status));

    /// <summary>Carries out the next request whose path contains the text, but lets its sender get only a timeout.</summary>
    public void LoseAnswerOnce(string pathPart = "") => faults.Order(new Fault(pathPart, null));

    /// <summary>Like <see cref="FailOnce"/>, but for all attempts that a client makes before it gives up.</summary>
    public void Fail(string pathPart) => faults.Order(new Fault(pathPart, 503), AttemptsOfClients);

    /// <summary>Like <see cref="LoseAnswerOnce"/>, but for all attempts that a client makes before it gives up.</summary>
    public void LoseAnswers(string pathPart) => faults.Order(new Fault(pathPart, null), AttemptsOfClients);

    public void CancelOrderedFailures() => faults.CancelOrders();

    /// <summary>Lets each request wait from now on, as on a slow line. Where games are faster than in life, so is this.</summary>
    public void AnswerAfter(TimeSpan lag) => faults.Lag = lag / backend.Settings.GamePace;

    /// <summary>Adds players from the same country as a player, one for each name. They belong to the same login.</summary>
    public void AddProfiles(string profileId, IEnumerable<string> names) => backend.Database.Run(db =>
    {
        var own = Profiles.Get(db, profileId);
        foreach (var name in names)
            Profiles.Create(db, own.LoginId, name, own.Culture, Now);
    });

    /// <param name="loginName">With the region, as in "GB|Anna".</param>
    public bool HasPlayer(string loginName) => backend.Database.Run(db => db.Number($"select count(*) from logins where login_name = {loginName}") > 0);

    /// <summary>Adds a player who looks like another one, has played on seven days and is offline. Returns the id of the new profile.</summary>
    /// <param name="profileId">The player whose looks the new one has.</param>
    /// <param name="name">The name of the new player.</param>
    /// <param name="isGuest">Whether he is a guest with a login of his own. Others share that of the first player, and may do what that one may.</param>
    public string AddLookalike(string profileId, string name, bool isGuest = false) => backend.Database.Run(db =>
    {
        var model = Profiles.Get(db, profileId);
        var login = Logins.Find(db, model.LoginId)!;
        if (isGuest)
            login = Logins.Create(db, Logins.FullName(login.Region, name), passwordHash: "", isGuest, Now);
        var id = Profiles.Create(db, login.Id, name, model.Culture, Now).Id;
        Profiles.RememberGame(db, id, backend.Settings.GameId, Now);
        db.Execute($"insert into attributes (profile_id, game_id, avatar_id, additional_data) select {id}, game_id, avatar_id, {"{}"} from attributes where profile_id = {profileId}");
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

    /// <summary>Leaves fame and currency for a player to collect, and tells the player.</summary>
    public void AddCollect(string profileId, string type, long fame = 0, long coins = 0, long diamonds = 0, string? senderId = null, string? subType = null) =>
        Change.Run(backend, change => backend.Collects.Add(change, profileId, new Collect(type, new Amounts(fame, coins, diamonds), senderId, SubType: subType)));

    /// <summary>Leaves items for a player to collect, and tells the player.</summary>
    public void AddItemCollects(string profileId, string type, params string[] itemIds) =>
        Change.Run(backend, change => backend.Collects.AddItems(change, profileId, type, itemIds));

    /// <summary>Pays a player as the game does. If the fame is enough for new levels, their rewards are paid, too.</summary>
    public void Reward(string profileId, long fame = 0, long coins = 0, long diamonds = 0, long pompoms = 0, string rewardId = "Control") =>
        Change.Run(backend, change => backend.Grants.Pay(change, profileId, rewardId, new Amounts(fame, coins, diamonds, pompoms)));

    /// <summary>Gives a player the fame that is missing for a level.</summary>
    public void RaiseTo(string profileId, int level)
    {
        var levels = new Levels(backend.Content);
        Reward(profileId, fame: levels.FameFor(level) - backend.Database.Run(db => (long)levels.ExperienceOf(db, profileId)["xp"]!));
    }

    /// <summary>Pays a player for a mini-game that was played to the end but not won.</summary>
    public void PlayGame(string profileId) => Change.Run(backend, change =>
    {
        var (rewards, standing) = (new GameRewards(backend.Grants, backend.Quests), new GameStanding());
        rewards.Pay(change, profileId, standing, rewards.Part(0, 1));
        rewards.End(change, new Dictionary<string, GameStanding> { [profileId] = standing }, []);
    });

    /// <summary>Rewards that a player gets later because the day, month or season ended before they were claimed or spent.</summary>
    public IReadOnlyList<string> LeftoversOf(string profileId) => backend.Database.Run(db => LeftoversOf(db, profileId));

    /// <summary>
    /// Moves the clock to midnight, and says what <see cref="LeftoversOf(string)"/> has to give when each player comes back. No request is carried out
    /// in between: it could still claim something.
    /// </summary>
    public IReadOnlyDictionary<string, IReadOnlyList<string>> EndDay(params IEnumerable<string> profileIds)
    {
        var due = new Dictionary<string, IReadOnlyList<string>>();
        try
        {
            backend.Database.Run(db =>
            {
                var tomorrow = Period.Day(Now).End;
                foreach (var id in profileIds)
                {
                    backend.Collects.AddLeftovers(new Change(db), id, backend.Arrivals.TakeLeftovers(db, id, tomorrow));
                    backend.Collects.AddLeftovers(new Change(db), id, backend.SeasonCurrency.TakeLeftovers(db, id, tomorrow) ?? []);
                    due[id] = LeftoversOf(db, id);
                }

                AdvanceClock(tomorrow - Now);
                throw new OperationCanceledException("Nothing of it has happened yet");
            });
        }
        catch (OperationCanceledException)
        {
            // The exception has rolled the transaction back, which is intended.
        }

        return due;
    }

    /// <summary>Puts copies of an item into a player's inventory without telling the player's client.</summary>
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

    /// <summary>Registers a guest without asking for the legal answers.</summary>
    public void Register(string profileId) =>
        backend.Database.Run(db => Logins.Update(db, Logins.Find(db, Profiles.Get(db, profileId).LoginId)! with { IsGuest = false }));

    public void GrantVip(string profileId, TimeSpan time) =>
        backend.Database.Run(db => Memberships.Extend(db, profileId, time, Now));

    /// <param name="type">A sanction that clients know, such as "muteforminutes".</param>
    public void Sanction(string profileId, string type, TimeSpan time)
    {
        backend.Database.Run(db => Sanctions.Impose(db, profileId, type, Now, time));
        backend.SanctionNews.Tell();
    }

    public IReadOnlyList<PlayerReport> ReportsBy(string profileId) => backend.Database.Run(db => PlayerReports.Since(db, profileId, DateTimeOffset.UnixEpoch));

    /// <summary>Stores messages from one player to another. They are neither limited nor filtered, and no client is told.</summary>
    public void AddMessages(string authorId, string receiverId, params string[] texts) => backend.Database.Run(db =>
    {
        var conversation = Conversations.Begin(db, authorId, receiverId, Now);
        foreach (var text in texts)
            Conversations.Add(db, conversation, authorId, new CheckedText(text, text, [], Risk.None), Now);
    });

    /// <summary>Leaves gifts for a player, without limits and without telling the player. Without a giver they come from a deleted account.</summary>
    public void AddGifts(string? giverId, string receiverId, params string[] itemIds) => backend.Database.Run(db =>
    {
        foreach (var itemId in itemIds)
            db.Execute($"insert into gifts (id, giver_id, receiver_id, item_id, item_data, given) values ({Ids.New()}, {giverId}, {receiverId}, {itemId}, {"{}"}, {Now})");
    });

    public void GrantAchievement(string profileId, string achievementId) => backend.Database.Run(db =>
        db.Execute($"insert or ignore into achievements (profile_id, id, achieved) values ({profileId}, {achievementId}, {Now})"));

    /// <summary>Makes somebody a registered child of nine years whose parents have not been asked yet. The player's client is not told.</summary>
    public void MakeChild(string profileId)
    {
        Register(profileId);
        ChangeLegalState(profileId, state => state with { YearOfBirth = Now.Year - 9, MonthOfBirth = 5, AcceptedBy = TermsAcceptance.Nobody });
    }

    /// <summary>Accepts the terms for a child, as its parent does on the page that a mail links to.</summary>
    public void AcceptTermsAsParent(string profileId) => AnswerAsParent(profileId, static (backend, change, login) =>
        ParentalConsent.Give(backend, change, login, LegalState.Of(change.Db, login, backend.Clock.Now).AskedParent ?? "parent@example.org"));

    /// <summary>Says no for a child's parent, or takes back the consent that the parent has given.</summary>
    public void RefuseAsParent(string profileId) => AnswerAsParent(profileId, ParentalConsent.Refuse);

    /// <summary>Ends the links with which a child's parents can answer, as the seventh day does, and lets the player's client ask anew what it may do.</summary>
    public void ExpireParentsLinks(string profileId)
    {
        ChangeLegalState(profileId, state => state with { AskedUntil = Now });
        backend.Database.Run(db => MailLink.Void(db, Profiles.Get(db, profileId).LoginId, LinkKind.ParentalConsent));
        DropSockets(profileId);
    }

    /// <summary>Registers a guest as an adult who has accepted the terms, which is what it takes to write to others.</summary>
    public void AllowChat(string profileId)
    {
        Register(profileId);
        ChangeLegalState(profileId, state => state with { YearOfBirth = Now.Year - 30, AcceptedBy = TermsAcceptance.Player });
    }

    /// <summary>Publishes a creation that has pictures and an empty document. Returns its id.</summary>
    public string AddCreation(string profileId, string type, string title, byte[] picture, params string[] friendsInIt) => backend.Database.Run(db =>
    {
        Resource[] files = [new("snapshot", "png", picture), new("preview", "png", picture), new(CreationRecord.ResourceType, "", Bson.Write([]))];
        var creation = CreationStore.Add(db, profileId, type, new Upload(type, title, "Public", [profileId, .. friendsInIt], "snapshot", files), Now);
        Cast.Note(db, creation, record: null);
        return creation.Id;
    });

    /// <summary>Makes a private creation public without checking its contents.</summary>
    public void ShowUnchecked(string creationId) => backend.Database.Run(db => db.Execute($"update creations set privacy_status = 'Public' where id = {creationId}"));

    /// <summary>Damages the files from which clients draw a player's avatar, so that nobody can read them.</summary>
    public void DamageAvatar(string profileId) => backend.Database.Run(db => db.Execute($"""
        update resources set data = {new byte[] { 1, 0, 0, 0, 1, 255, 255 }}
        where type = {WornThings.ResourceType} and creation_id in (select id from creations where owner = {profileId} and type = {CreationStore.Avatar})
        """));

    /// <summary>Saves a creation as a folder of the content pack. The works of the town's residents are stored in this form.</summary>
    public void PackCreation(string creationId, string folder) => backend.Database.Run(db => PackedCreation.Pack(db, CreationStore.Find(db, creationId)!, folder));

    /// <summary>Adds the current pictures of a creation to its folder, for players who speak another language.</summary>
    public void PackPictures(string creationId, string folder, string language) =>
        backend.Database.Run(db => PackedCreation.PackPictures(db, CreationStore.Find(db, creationId)!, folder, language));

    /// <summary>All creations of a player with their types, the oldest first.</summary>
    public IReadOnlyList<(string Id, string Type)> CreationsOf(string profileId) => backend.Database.Run(db => CreationsOf(db, profileId));

    /// <summary>Adds a player's heart to a creation without rewarding anybody.</summary>
    public void Love(string profileId, string creationId) => backend.Database.Run(db =>
        db.Execute($"insert or replace into reactions values ({creationId}, {profileId}, {"loveit"}, {Now})"));

    /// <summary>Makes the access tokens of a player invalid; the refresh token still works. Who has deleted his account has none.</summary>
    public void ExpireTokens(string profileId) => backend.Database.Run(db =>
    {
        if (Profiles.Find(db, profileId) is { } profile)
            Logins.ExpireTokens(db, profile.LoginId);
    });

    /// <summary>Sends a player news of something that has not happened.</summary>
    public void Push(string profileId, string eventName, string payloadJson) => backend.Notifications.Send(profileId, eventName, JObject.Parse(payloadJson));

    /// <summary>Breaks the socket connections of a player.</summary>
    public void DropSockets(string profileId) => backend.Notifications.Drop(profileId);

    /// <summary>Counts a deed for a player's quests although the player has not done it.</summary>
    public void Count(string profileId, string deed) => Change.Run(backend, change => backend.Quests.Count(change, profileId, deed));

    /// <summary>Puts these goals among the three random ones of a player's day. His client learns of them at its next start.</summary>
    public void GiveGoals(string profileId, params string[] goals) => backend.Database.Run(db =>
    {
        var (log, all) = (backend.Quests.Open(db, profileId), backend.Quests.Find("random_daily_parent")!);
        foreach (var wanted in goals.Except(log.PartsOf(all).Select(goal => goal.Id)).ToList())
            log.Swap(log.PartsOf(all).First(goal => !goals.Contains(goal.Id)), other => other.Id == wanted);
    });

    /// <summary>Lets one player ask another for a friendship.</summary>
    public void AskForFriendship(string profileId, string otherId) => Change.Run(backend, change => ProfileRelationships.Ask(change, backend, profileId, otherId));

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

    /// <summary>Blocks the second player for the first one, and tells both.</summary>
    public void Block(string profileId, string otherId)
    {
        backend.Database.Run(db => Friendships.Block(db, profileId, otherId, Now));
        Partings.AnnounceBlock(backend.Notifications, profileId, otherId);
    }

    private static IReadOnlyList<(string Id, string Type)> CreationsOf(Transaction db, string profileId) =>
        db.All($"select id, type from creations where owner = {profileId} order by place", row => (row.GetString(0), row.GetString(1)));

    private void ChangeLegalState(string profileId, Func<LegalState, LegalState> change) => backend.Database.Run(db =>
    {
        var login = Logins.Find(db, Profiles.Get(db, profileId).LoginId)!;
        change(LegalState.Of(db, login, Now)).Save(db, login.Id);
    });

    private void AnswerAsParent(string profileId, Func<Backend, IChange, Login, bool> answer) => Change.Run(backend, change =>
    {
        if (!answer(backend, change, Logins.Find(change.Db, Profiles.Get(change.Db, profileId).LoginId)!))
            throw new InvalidOperationException("The player is no child.");
    });

    /// <summary>Applies the rule for published works to a stored one.</summary>
    private bool IsAllowed(Transaction db, Creation work)
    {
        if (!work.IsPublished && work.Type != CreationStore.Avatar)
            return true;

        var files = work.Resources.Select(file => new Resource(file.Type, "", CreationStore.Resource(db, file.Id)!.Value.Data)).ToList();
        var shown = files.Where(WornThings.AreIn).SelectMany(file => WornThings.Read(file.Data) ?? [])
            .Concat(files.Where(CreationRecord.IsIn).SelectMany(file => CreationRecord.Read(file.Data)?.Things ?? []));
        try
        {
            new Ownership(backend.Catalogue).Check(db, work, shown);
            return true;
        }
        catch (Refusal)
        {
            return false;
        }
    }

    private static IReadOnlyList<string> LeftoversOf(Transaction db, string profileId) => db.All(
        $"""
        select type || ' ' || fame || ' ' || coins || ' ' || diamonds from collects where profile_id = {profileId} and (type = 'season_over' or type like 'unclaimed_%')
        union all select type || ' thing' from item_collects where profile_id = {profileId} and type like 'unclaimed_%'
        """,
        row => row.GetString(0));
}
