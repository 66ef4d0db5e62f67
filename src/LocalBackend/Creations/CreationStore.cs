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

    /// <summary>Hundreds of art books with their pictures.</summary>
    private const long MostBytesOfAPlayer = 1_000_000_000;

    /// <summary>Dozens of them; anybody can be any number of guests.</summary>
    private const long MostBytesOfAGuest = 100_000_000;

    /// <summary>All of a player's are looked through now and then.</summary>
    private const int MostOfAPlayer = 5_000;
    private const int MostOfAGuest = 500;

    /// <summary>Besides the one that is worn. A program whose answer was lost sends an avatar again.</summary>
    private const int MostSpareAvatars = 3;

    /// <summary>From the smallest audience to the largest.</summary>
    private static readonly string[] Audiences = [Private, "Friends", "Public"];

    public static bool IsPrivacyStatus(string text) => Audiences.Contains(text);

    public static Creation? Find(Transaction db, string id) => db.First(
        $"""
        select owner, type, title, privacy_status, participants, default_snapshot_type, added, edited, published, duration, hides_title,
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

    /// <summary>A creation that its owner wants to change; to others it looks as if there were none.</summary>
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
        AddResources(db, id, owner, type, upload.Resources ?? []);
        return Find(db, id)!;
    }

    /// <summary>Members that the upload leaves open stay as they were. New files get new ids, so that nobody shows an old copy.</summary>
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

        if (upload.Resources is not null)
        {
            db.Execute($"delete from resources where creation_id = {creation.Id}");
            AddResources(db, creation.Id, creation.Owner, creation.Type, upload.Resources);
        }
        else if (upload.PrivacyStatus is { } audience && Array.IndexOf(Audiences, audience) < Array.IndexOf(Audiences, creation.PrivacyStatus))
        {
            // Whoever may not see it any more knows the old ids.
            ForgetAddresses(db, creation.Id);
        }

        return Find(db, creation.Id)!;
    }

    /// <summary>Notes that others can see it now; false where they could before.</summary>
    public static bool TryPublish(Transaction db, Creation creation, DateTimeOffset now)
    {
        if (db.Execute($"insert or ignore into publications values ({creation.Id}, {creation.Owner}, {creation.Type}, {now})") == 0)
            return false;

        db.Execute($"update creations set published = {now} where id = {creation.Id}");
        MoveToTop(db, creation.Id);
        return true;
    }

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

    /// <summary>What the file of a stored creation says.</summary>
    public static CreationRecord? Record(Call call, string creationId) => RecordFile(call.Db, creationId) is { } file
        ? call.Unhurried($"record {Convert.ToHexString(SHA256.HashData(file))}", file.Length, () => CreationRecord.Read(file)) ?? throw Refusal.BadRequest("malformedCreation")
        : null;

    /// <summary>The file that holds a creation itself; null for one that has none.</summary>
    public static byte[]? RecordFile(Transaction db, string creationId) => db.First(
        $"select data from resources where creation_id = {creationId} and type = {CreationRecord.ResourceType} collate nocase", row => row.GetFieldValue<byte[]>(0));

    public static bool IsVisible(Transaction db, Creation creation, string profileId) =>
        creation.Owner == profileId
        || (creation.PrivacyStatus == "Public" || creation.PrivacyStatus == "Friends" && Friendships.AreFriends(db, creation.Owner, profileId))
        && db.Number($"select count(*) from hidden_creations where id = {creation.Id}") == 0;

    /// <summary>Others who have seen the works of a player know the ids of their files.</summary>
    public static void ForgetAddressesOf(Transaction db, string owner) =>
        db.All($"select id from creations where owner = {owner} and type <> {Avatar}", row => row.GetString(0)).ForEach(id => ForgetAddresses(db, id));

    private static void ForgetAddresses(Transaction db, string id) => db.Execute($"update resources set id = lower(hex(randomblob(16))) where creation_id = {id}");

    private static void MoveToTop(Transaction db, string id) =>
        db.Execute($"update creations set place = (select max(place) + 1 from creations) where id = {id}");

    /// <summary>Nothing is written for which there is no room.</summary>
    private static void AddResources(Transaction db, string creationId, string owner, string type, IReadOnlyCollection<Resource> resources)
    {
        db.Execute($"update creations set bytes = {resources.Sum(resource => (long)resource.Data.Length)} where id = {creationId}");
        DemandRoom(db, owner, type);
        foreach (var (position, resource) in resources.Index())
            db.Execute($"insert into resources values ({Ids.New()}, {creationId}, {position}, {resource.Type}, {resource.Extension}, {resource.Data})");
    }

    /// <summary>An avatar is no work and takes the place of an older one, so everybody can always change his clothes.</summary>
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
