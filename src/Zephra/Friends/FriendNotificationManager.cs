namespace Zephra.Friends;

/// <summary>Tells the player what his friends do.</summary>
public sealed class FriendNotificationManager
{
    private static readonly StaticState<FriendNotificationManager> Current = new(() => new FriendNotificationManager());

    public static FriendNotificationManager Instance => Current.Value;
}
