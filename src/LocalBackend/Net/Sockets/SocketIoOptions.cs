namespace LocalBackend.Net;

internal sealed record SocketIoOptions
{
    /// <summary>What most servers have, who are in no hurry to notice a broken connection.</summary>
    private static readonly TimeSpan UsualPingInterval = TimeSpan.FromSeconds(25);

    public SocketIoOptions()
    {
    }

    public SocketIoOptions(BackendSettings settings) => PingInterval = settings.KnowsAdditions ? PingInterval : UsualPingInterval;

    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>Time between two pings. Clients use it to notice a broken connection.</summary>
    public TimeSpan PingInterval { get; init; } = TimeSpan.FromSeconds(6);

    public TimeSpan PingTimeout { get; init; } = TimeSpan.FromSeconds(20);

    /// <summary>Largest message from a client, in bytes.</summary>
    public int MaxPayload { get; init; } = 1_000_000;

    /// <summary>Most messages that may wait for a slow client. With more, the client is disconnected.</summary>
    public int MaxWaiting { get; init; } = 2_000;

    /// <summary>Most bytes of all waiting messages together.</summary>
    public int MaxWaitingBytes { get; init; } = 2_000_000;

    /// <summary>Time within which a client has to identify its player.</summary>
    public TimeSpan SignInTime { get; init; } = TimeSpan.FromSeconds(30);

    /// <summary>Time within which a client has to answer the closing of its socket.</summary>
    public TimeSpan ClosingTime { get; init; } = TimeSpan.FromSeconds(2);
}
