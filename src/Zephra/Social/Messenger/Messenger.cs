using Zephra.UI;

namespace Zephra.Social;

/// <summary>The player's private conversations. At most one messenger is open.</summary>
public sealed class Messenger : UILoadable
{
    private static readonly StaticState<Messenger?> Current = new(() => null);

    private static readonly StaticState<bool> Unread = new(() => false);

    private readonly List<MessengerMessage> received = [];

    /// <summary>The open messenger, or null.</summary>
    public static Messenger? Instance => Current.Value.OrNull();

    /// <summary>Whether a message has come since the player has looked.</summary>
    public static bool HasUnread => Unread.Value;

    /// <summary>With whom the player talks; null while he sees the list of his conversations.</summary>
    public Profile? Partner { get; private set; }

    /// <summary>What has come since the messenger was opened.</summary>
    public IReadOnlyList<MessengerMessage> Received => received;

    public static void Open() => Open(null, nameof(UIConfig.FixedLayers.Back));

    public static void Open(Profile? profile, string uiLayer)
    {
        var messenger = Instance is { } open
            ? Managers.UIManager.MoveToLayer(open, uiLayer, int.MaxValue)
            : Current.Value = Managers.UIManager.Open<Messenger>(uiLayer);
        messenger.Partner = profile;
        Unread.Value = false;
    }

    public static void AppendMessage(MessengerMessage? message)
    {
        if (message is null)
            return;

        if (Instance is { } messenger)
            messenger.received.Add(message);
        else
            Unread.Value = true;
    }

    public static bool IsOpenWith(string? profileId) => Instance?.Partner is { Id: var id } && id == profileId;

    public override void Close()
    {
        if (Current.Value == this)
            Current.Value = null;
        base.Close();
    }
}
