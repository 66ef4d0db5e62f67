namespace LocalBackend.Net;

internal sealed record SocketIoOptions
{
    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>Also how soon a client finds out that its line is dead.</summary>
    public TimeSpan PingInterval { get; init; } = TimeSpan.FromSeconds(6);

    public TimeSpan PingTimeout { get; init; } = TimeSpan.FromSeconds(20);

    /// <summary>How many bytes one message of a client may have.</summary>
    public int MaxPayload { get; init; } = 1_000_000;

    /// <summary>How many messages may wait for a client that reads too slowly before it is dropped.</summary>
    public int MaxWaiting { get; init; } = 2_000;

    /// <summary>How many bytes they may have together.</summary>
    public int MaxWaitingBytes { get; init; } = 2_000_000;

    /// <summary>How long a client may take to say who he is.</summary>
    public TimeSpan SignInTime { get; init; } = TimeSpan.FromSeconds(30);

    /// <summary>How long a client may take to answer the closing of its socket.</summary>
    public TimeSpan ClosingTime { get; init; } = TimeSpan.FromSeconds(2);
}
