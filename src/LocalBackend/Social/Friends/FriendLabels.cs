using LocalBackend.Core;

namespace LocalBackend.Social;

/// <summary>Best friends and sweethearts. They go with the friendship that they belong to.</summary>
internal static class FriendLabels
{
    /// <summary>How many friends a player can give a label to; 0 for one that does not exist.</summary>
    public static int Slots(string label) => label switch
    {
        "bestFriends" => 5,
        "sweetHearts" => 1,
        _ => 0,
    };

    /// <summary>A player's labels, and the requests from him and to him that somebody can still answer, oldest first.</summary>
    public static List<FriendLabel> Of(Transaction db, string profileId) => db.All(
        $"""
        select id, sender, receiver, label, is_agreed, created from friend_labels
        where (sender = {profileId} or receiver = {profileId}) and (is_agreed or not exists (select 1 from closed_profiles where id in (sender, receiver)))
        order by created, friend_labels.rowid
        """,
        row => new FriendLabel(
            row.GetString(0), row.GetString(1), row.GetString(2), row.GetString(3), row.GetBoolean(4), DateTimeOffset.FromUnixTimeMilliseconds(row.GetInt64(5))));

    public static List<FriendLabel> RequestsTo(Transaction db, string profileId) => Of(db, profileId).FindAll(label => !label.IsAgreed && label.Receiver == profileId);

    public static List<FriendLabel> RequestsFrom(Transaction db, string profileId) => Of(db, profileId).FindAll(label => !label.IsAgreed && label.Sender == profileId);

    /// <summary>A request keeps a slot of its sender, so that he has room when the answer is yes.</summary>
    public static bool HasSlot(Transaction db, string profileId, string label) =>
        Of(db, profileId).Count(taken => taken.Label == label && (taken.IsAgreed || taken.Sender == profileId)) < Slots(label);

    public static FriendLabel Ask(Transaction db, string sender, string receiver, string label, DateTimeOffset now)
    {
        var request = new FriendLabel(Guid.NewGuid().ToString("N"), sender, receiver, label, IsAgreed: false, now);
        db.Execute($"insert into friend_labels values ({request.Id}, {sender}, {receiver}, {label}, 0, {now})");
        return request;
    }

    public static void Agree(Transaction db, FriendLabel request, DateTimeOffset now) =>
        db.Execute($"update friend_labels set is_agreed = 1, created = {now} where id = {request.Id}");

    public static void Remove(Transaction db, FriendLabel label) => db.Execute($"delete from friend_labels where id = {label.Id}");
}
