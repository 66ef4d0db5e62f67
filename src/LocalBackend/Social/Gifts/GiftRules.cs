using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Shops;

namespace LocalBackend.Social;

/// <summary>Decides which gifts are allowed. An objection is the key of a text for the giver; null means that there is none.</summary>
internal sealed class GiftRules(PlayerTexts texts)
{
    private const int LongestMessage = 200;

    /// <summary>
    /// Checks the receiver. The objection is the same for a block and for a closed account, so it does not reveal who has blocked the giver.
    /// </summary>
    public static string? ObjectionToReceiver(Transaction db, string giver, string receiver, DateTimeOffset now) =>
        receiver == giver || Reach.Between(db, giver, receiver, now) != Obstacle.None ? "VYX2_GIFTS_UNDELIVERABLE" : null;

    public static string? ObjectionToItem(Transaction db, Item item, string receiver, DateTimeOffset now)
    {
        if (Has("free"))
            return "VYX2_GIFTS_STARTERITEMS";
        if (Has("ungiftable"))
            return "VYX2_GIFTS_FRIENDITEMS";
        return (Has("vip") || Has("diamond")) && !Memberships.IsVip(db, receiver, now) ? "VYX2_GIFTS_VIPRECEIVE" : null;

        bool Has(string name) => item.Tags.Any(tag => tag.Name == name);
    }

    /// <summary>
    /// Checks the message of a gift. A player who may not write to others can still give without a message, and who reads no messages gets the gift
    /// without it.
    /// </summary>
    public (string Message, string? Objection) Check(Transaction db, string giver, string receiver, string message, DateTimeOffset now) => message.Length switch
    {
        0 => ("", null),
        > LongestMessage => ("", "VYX2_GIFTS_MESSAGE_REFUSED"),
        _ => texts.Check(db, giver, message, now, receiver) switch
        {
            { Text.IsFiltered: false } => (message, null),
            { Obstacle: Obstacle.ReadsNothing or Obstacle.CannotReadYet } => ("", null),
            { Text: null } => ("", "VYX2_GIFTS_MESSAGE_NOT_ALLOWED"),
            _ => ("", "VYX2_GIFTS_MESSAGE_REFUSED"),
        },
    };
}
