namespace Zephra.Net;

public sealed class PresenceNotificationWalletChangeEntry
{
    public string Currency { get; set; } = "";

    /// <summary>The new balance.</summary>
    public double Total { get; set; }

    public double Delta { get; set; }

    /// <summary>The nearest whole number; a half goes to the even neighbour.</summary>
    public int GetTotalInt() => Convert.ToInt32(Total);

    /// <inheritdoc cref="GetTotalInt"/>
    public int GetDeltaInt() => Convert.ToInt32(Delta);
}
