using LocalBackend.Core;

namespace LocalBackend.Social;

/// <summary>Stores which friends are best friends or sweethearts. A label ends with the friendship.</summary>
internal static class FriendLabels
{
    /// <summary>Number of friends to whom a player can give a label; 0 for an unknown label.</summary>
    public static int Slots(string label) => label switch
    {
        "bestFriends" => 5,
        "sweetHearts" => 1,
        _ => 0,
    };

    /// <summary>A player's labels and open requests, the oldest first. Requests with a closed account are left out.</summary>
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

    /// <summary>
    /// Whether a player can give this label to one more friend. The player's own requests count
    /// as given, so that there is room for the answer yes.
    /// </summary>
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
