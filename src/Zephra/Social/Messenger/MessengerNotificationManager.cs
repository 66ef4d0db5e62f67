/*
 * Keeps one message per Profile in a static dictionary, so a newer message replaces the older one.
 * MessengerPresenceSetup fills it as messages arrive and empties it at logout, so that the next
 * player does not find them.
 */
namespace Zephra.Social;

/// <summary>Remembers the last message received from each player.</summary>
public static class MessengerNotificationManager
{
    private static readonly StaticState<Dictionary<Profile, MessengerMessage>> Messages = new(() => []);

    public static void SetNotificationFromProfile(Profile? profile, MessengerMessage message)
    {
        // A dictionary throws on a null key, so a missing profile is reported instead and nothing
        // is stored.
        if (profile is null)
            ReportMissingProfile("Setting");
        else
            Messages.Value[profile] = message;
    }

    public static MessengerMessage? TryGetNotificationFromProfile(Profile? profile)
    {
        if (profile is null)
            ReportMissingProfile("Getting");
        // Null means either that no profile was given or that nothing is stored for it.
        return profile is null ? null : Messages.Value.GetValueOrDefault(profile);
    }

    public static void RemoveNotificationFromProfile(Profile? profile)
    {
        if (profile is null)
            ReportMissingProfile("Removing");
        else
            Messages.Value.Remove(profile);
    }

    public static void Reset() => Messages.Value.Clear();

    private static void ReportMissingProfile(string doing) => Report.Error($"{doing} notification for null profile");
}
