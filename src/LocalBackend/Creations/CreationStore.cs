using System.Security.Cryptography;
using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Net;
using LocalBackend.Social;

namespace LocalBackend.Creations;

internal static class CreationStore
{
    public const string Avatar = "avatar";
    public const string Private = "Private";

    /// <summary>Limit for all works of a player, enough for hundreds of art books with their pictures.</summary>
    private const long MostBytesOfAPlayer = 1_000_000_000;

    /// <summary>
    /// Limit for all works of a guest, enough for dozens of art books. It is lower because anybody can open any number of guest accounts.
    /// </summary>
    private const long MostBytesOfAGuest = 100_000_000;

    /// <summary>Most creations of a player. The limit exists because some requests look through all of them.</summary>
    private const int MostOfAPlayer = 5_000;
    private const int MostOfAGuest = 500;

    /// <summary>
    /// Most bytes of an avatar, many times what the game stores. Avatars do not count for the other limits, so larger ones could fill the disk.
    /// </summary>
    private const int MostBytesOfAnAvatar = 1_000_000;

    /// <summary>
    /// Number of avatars that are kept besides the worn one. There may be more than one because clients repeat an upload if they get no answer.
    /// </summary>
    private const int MostSpareAvatars = 3;

    /// <summary>The possible audiences, from the smallest to the largest.</summary>
    private static readonly string[] Audiences = [Private, "Friends", "Public"];

    public static bool IsPrivacyStatus(string text) => Audiences.Contains(text);

    public static Creation? Find(Transaction db, string id) => db.First(
        $"""
        select owner, type, title, privacy_status, participants, default_snapshot_type, added, edited, published, duration,
            hides_title or type = {CreationTexts.Home} and exists (select 1 from withdrawn_profiles where id = owner),
            exists (select 1 from competition_entries where creation_id = {id}) or owner in (select profile_id from residents)
        from creations where id = {id}
        """,
        row => new Creation(
            id, row.GetString(0), row.GetString(1), row.TextOrNull(2), row.GetString(3),
            row.GetString(4).Split(',', StringSplitOptions.RemoveEmptyEntries), row.TextOrNull(5), row.Time(6), row.Time(7), row.TimeOrNull(8),
            row.GetInt32(9), row.GetBoolean(10),
            db.All($"select id, type from resources where creation_id = {id} order by position", resource => (resource.GetString(0), resource.GetString(1))))
        {
            IsLocked = row.GetBoolean(11),
        });

    /// <summary>Finds a creation that its owner wants to change. For everybody else the answer is that it does not exist.</summary>
    public static Creation GetOwn(Transaction db, string id, string profileId) =>
        Find(db, id) is { } creation && creation.Owner == profileId ? creation : throw Refusal.NotFound("contentNotFound");

    public static Creation GetVisible(Transaction db, string id, string profileId) => FindVisible(db, id, profileId) ?? throw Refusal.NotFound("contentNotFound");

    public static Creation? FindVisible(Transaction db, string id, string profileId) =>
        Find(db, id) is { } creation && IsVisible(db, creation, profileId) ? creation.SeenBy(profileId) : null;

    public static Creation Add(Transaction db, string owner, string type, Upload upload, DateTimeOffset now)
    {
        var id = Ids.New();
        var privacyStatus = upload.PrivacyStatus ?? (type == Avatar ? "Public" : Private);
        db.Execute($"""
            insert into creations (id, owner, type, title, privacy_status, participants, default_snapshot_type, added, edited, duration)
            values ({id}, {owner}, {type}, {upload.Title}, {privacyStatus}, {Joined(upload.Participants ?? [])}, {upload.DefaultSnapshotType}, {now}, {now},
                {upload.Record?.Duration ?? 0})
            """);
        MoveToTop(db, id);
        MoveToOwnTop(db, id);
        AddResources(db, id, owner, type, upload.Resources ?? []);
        return Find(db, id)!;
    }

    /// <summary>
    /// Changes a creation. Members that the upload leaves out stay as they were. New files get new ids, so that no client shows an old copy.
    /// </summary>
    public static Creation Update(Transaction db, Creation creation, Upload upload, DateTimeOffset now)
    {
        db.Execute($"""
            update creations set
                title = coalesce({upload.Title}, title),
                privacy_status = coalesce({upload.PrivacyStatus}, privacy_status),
                participants = coalesce({Joined(upload.Participants)}, participants),
                default_snapshot_type = coalesce({upload.DefaultSnapshotType}, default_snapshot_type),
                duration = coalesce({upload.Record?.Duration}, duration),
                edited = {now}
            where id = {creation.Id}
            """);
        MoveToOwnTop(db, creation.Id);

        if (upload.Resources is not null)
        {
            db.Execute($"delete from resources where creation_id = {creation.Id}");
            AddResources(db, creation.Id, creation.Owner, creation.Type, upload.Resources);
        }
        else if (upload.PrivacyStatus is { } audience && Array.IndexOf(Audiences, audience) < Array.IndexOf(Audiences, creation.PrivacyStatus))
        {
            // Players who may no longer see the creation still know the old ids of its files.
            ForgetAddresses(db, creation.Id);
        }

        return Find(db, creation.Id)!;
    }

    /// <summary>Records that others can see a creation now. Returns false if they could before.</summary>
    public static bool TryPublish(Transaction db, Creation creation, DateTimeOffset now)
    {
        if (db.Execute($"insert or ignore into publications values ({creation.Id}, {creation.Owner}, {creation.Type}, {now})") == 0)
            return false;

        db.Execute($"update creations set published = {now} where id = {creation.Id}");
        MoveToTop(db, creation.Id);
        return true;
    }

    /// <summary>Records that others can see a creation as if for the first time, unless they have already seen it so since a time.</summary>
    public static void ShowAnew(Transaction db, string id, DateTimeOffset since, DateTimeOffset now) =>
        db.Execute($"update publications set published = {now} where creation_id = {id} and published < {since}");

    public static int CountPublishedSince(Transaction db, string owner, string type, DateTimeOffset start) =>
        (int)db.Number($"select count(*) from publications where profile_id = {owner} and type = {type} and published >= {start}");

    public static void HideTitle(Transaction db, string id, bool isHidden) => db.Execute($"update creations set hides_title = {isHidden} where id = {id}");

    public static void Delete(Transaction db, Creation creation) => db.Execute($"delete from creations where id = {creation.Id}");

    public static void DeleteOldAvatars(Transaction db, string owner) => db.Execute($"""
        delete from creations where owner = {owner} and type = {Avatar}
            and id not in (select avatar_id from attributes where profile_id = {owner})
            and id not in (select id from creations where owner = {owner} and type = {Avatar} order by place desc limit {MostSpareAvatars})
        """);

    public static (byte[] Data, string Extension)? Resource(Transaction db, string id) => db.First<(byte[], string)?>(
        $"select data, extension from resources where id = {id}", row => (row.GetFieldValue<byte[]>(0), row.GetString(1)));

    /// <summary>Reads the main file of a stored creation.</summary>
    public static CreationRecord? Record(Call call, string creationId) => RecordFile(call.Db, creationId) is { } file
        ? call.Unhurried($"record {Convert.ToHexString(SHA256.HashData(file))}", file.Length, () => CreationRecord.Read(file)) ?? throw Refusal.BadRequest("malformedCreation")
        : null;

    /// <summary>The main file of a creation; null if it has none.</summary>
    public static byte[]? RecordFile(Transaction db, string creationId) => db.First(
        $"select data from resources where creation_id = {creationId} and type = {CreationRecord.ResourceType} collate nocase", row => row.GetFieldValue<byte[]>(0));

    public static bool IsVisible(Transaction db, Creation creation, string profileId) =>
        creation.Owner == profileId
        || (creation.PrivacyStatus == "Public" || creation.PrivacyStatus == "Friends" && Friendships.AreFriends(db, creation.Owner, profileId))
        && !IsHidden(db, creation.Id);

    /// <summary>Whether only the owner sees a creation, although it is shown to others: perhaps somebody in it has blocked the owner.</summary>
    public static bool IsHidden(Transaction db, string id) => db.Number($"select count(*) from hidden_creations where id = {id}") > 0;

    /// <summary>Gives new ids to the files of a player's works that are hidden now, because others who have seen the works know the old ids.</summary>
    public static void ForgetAddressesOf(Transaction db, string owner) => db.All(
        $"select id from creations where owner = {owner} and exists (select 1 from hidden_creations where hidden_creations.id = creations.id)",
        row => row.GetString(0)).ForEach(id => ForgetAddresses(db, id));

    private static void ForgetAddresses(Transaction db, string id) => db.Execute($"update resources set id = lower(hex(randomblob(16))) where creation_id = {id}");

    private static void MoveToTop(Transaction db, string id) =>
        db.Execute($"update creations set place = (select max(place) + 1 from creations) where id = {id}");

    private static void MoveToOwnTop(Transaction db, string id) => db.Execute(
        $"update creations set own_place = (select max(own_place) + 1 from creations as own where own.owner = creations.owner) where id = {id}");

    /// <summary>Stores the files of a creation if the owner's limits allow it.</summary>
    private static void AddResources(Transaction db, string creationId, string owner, string type, IReadOnlyCollection<Resource> resources)
    {
        var bytes = resources.Sum(resource => (long)resource.Data.Length);
        if (type == Avatar && bytes > MostBytesOfAnAvatar)
            throw new Refusal(413, "avatarTooLarge");

        db.Execute($"update creations set bytes = {bytes} where id = {creationId}");
        DemandRoom(db, owner, type);
        foreach (var (position, resource) in resources.Index())
            db.Execute($"insert into resources values ({Ids.New()}, {creationId}, {position}, {resource.Type}, {resource.Extension}, {resource.Data})");
    }

    /// <summary>Refuses a work if its owner has no room left. Avatars do not count, so that players can always change their clothes.</summary>
    private static void DemandRoom(Transaction db, string owner, string type)
    {
        if (type == Avatar)
            return;

        var (works, bytes) = db.First($"select count(*), sum(bytes) from creations where owner = {owner} and type <> {Avatar}", row => (row.GetInt64(0), row.GetInt64(1)));
        if (works <= MostOfAGuest && bytes <= MostBytesOfAGuest)
            return;

        if (works > MostOfAPlayer || bytes > MostBytesOfAPlayer || Logins.Find(db, Profiles.Get(db, owner).LoginId)!.IsGuest)
            throw new Refusal(413, "storeFull");
    }

    private static string? Joined(string[]? participants) => participants is null ? null : string.Join(',', participants);
}
