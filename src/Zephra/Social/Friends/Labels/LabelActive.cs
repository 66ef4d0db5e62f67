/*
 * Flattens friends with their labels into one entry per friend who has the wanted label; friends
 * without labels add nothing.
 */
namespace Zephra.Social;

public sealed class LabelActive : LabelRelationship
{
    public static List<LabelActive> CreateFromChosenFriends(ChosenFriends[] labeled, string type) =>
    [
        .. from friend in labeled
           from label in friend.Labels ?? []
           where label.LabelResourceIdentifier == type
           select new LabelActive { ProfileId = friend.ProfileId, LabelResourceIdentifier = type, Created = label.Created },
    ];
}
