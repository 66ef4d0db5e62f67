using LocalBackend.Core;
using LocalBackend.Net;
using LocalBackend.Social;

namespace LocalBackend.Creations;

internal static class CreationStore
{
    public const string Avatar = "avatar";

    private const string Public = "Public";
    private const string Friends = "Friends";
    private const string Private = "Private";

    public static Creation? Find(Transaction db, string id) => db.First(
        $"""
        select owner, type, title, privacy_status, participants, default_snapshot_type, added, edited from creations where id = {id}
        """,
        row => new Creation(
            id, row.GetString(0), row.GetString(1), row.TextOrNull(2), row.GetString(3),
            row.GetString(4).Split(',', StringSplitOptions.RemoveEmptyEntries), row.TextOrNull(5), row.Time(6), row.Time(7),
            db.All($"select id, type from resources where creation_id = {id} order by position", resource => (resource.GetString(0), resource.GetString(1)))));

    /// <summary>A creation that its owner wants to change; to others it looks as if there were none.</summary>
    public static Creation GetOwn(Transaction db, string id, string profileId) =>
        Find(db, id) is { } creation && creation.Owner == profileId ? creation : throw Refusal.NotFound("contentNotFound");

    public static Creation GetVisible(Transaction db, string id, string profileId) => FindVisible(db, id, profileId) ?? throw Refusal.NotFound("contentNotFound");

    public static Creation? FindVisible(Transaction db, string id, string profileId) =>
        Find(db, id) is { } creation && IsVisible(db, creation, profileId) ? creation : null;

    public static Creation Add(Transaction db, string owner, string type, Upload upload, DateTimeOffset now)
    {
        var id = Ids.New();
        var privacyStatus = upload.PrivacyStatus ?? (type == Avatar ? Public : Private);
        db.Execute($"""
            insert into creations (id, owner, type, title, privacy_status, participants, default_snapshot_type, added, edited)
            values ({id}, {owner}, {type}, {upload.Title}, {privacyStatus}, {Joined(upload.Participants ?? [])}, {upload.DefaultSnapshotType}, {now}, {now})
            """);
        AddResources(db, id, upload.Resources ?? []);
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
                edited = {now}
            where id = {creation.Id}
            """);

        if (upload.Resources is not null)
        {
            db.Execute($"delete from resources where creation_id = {creation.Id}");
            AddResources(db, creation.Id, upload.Resources);
        }

        return Find(db, creation.Id)!;
    }

    public static void Delete(Transaction db, Creation creation) => db.Execute($"delete from creations where id = {creation.Id}");

    public static int CountSince(Transaction db, string owner, string type, DateTimeOffset start) =>
        (int)db.Number($"select count(*) from creations where owner = {owner} and type = {type} and added >= {start}");

    public static (byte[] Data, string Extension)? Resource(Transaction db, string id) => db.First<(byte[], string)?>(
        $"select data, extension from resources where id = {id}", row => (row.GetFieldValue<byte[]>(0), row.GetString(1)));

    public static bool IsVisible(Transaction db, Creation creation, string profileId) =>
        creation.Owner == profileId
        || creation.PrivacyStatus == Public
        || creation.PrivacyStatus == Friends && Friendships.AreFriends(db, creation.Owner, profileId);

    private static void AddResources(Transaction db, string creationId, IEnumerable<Resource> resources)
    {
        var position = 0;
        foreach (var resource in resources)
            db.Execute($"insert into resources values ({Ids.New()}, {creationId}, {position++}, {resource.Type}, {resource.Extension}, {resource.Data})");
    }

    private static string? Joined(string[]? participants) => participants is null ? null : string.Join(',', participants);
}
