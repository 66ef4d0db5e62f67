namespace Zephra.Net;

public sealed class PresenceNotificationWalletChangeEntry
{
    public string Currency { get; set; } = "";

    /// <summary>The new balance.</summary>
    public double Total { get; set; }

    public double Delta { get; set; }

    /// <summary>Rounds to the nearest whole number; a half is rounded to the even neighbour.</summary>
    public int GetTotalInt() => Convert.ToInt32(Total);

    /// <inheritdoc cref="GetTotalInt"/>
    public int GetDeltaInt() => Convert.ToInt32(Delta);
}
