namespace Zephra.Net;

/// <summary>
/// A socket that can reconnect automatically. Its callbacks run on the main thread, in order, and never after <see cref="Close"/>.
/// </summary>
internal sealed class SocketClient(Uri address, TimeSpan timeout, bool reconnects, Action<string, string> onStatus, Action<SocketPacket> onPacket)
{
    private const double FirstDelay = 1;
    private const double LongestDelay = 5;
    private const double DelaySpread = 0.5;

    private readonly FrameLoop loop = App.Loop;
    private readonly CancellationTokenSource closed = new();
    private SocketLink? link;
    private int failures;

    public enum States
    {
        Initial,
        Opening,
        Open,
        Reconnecting,
        Closed,
    }

    public States State { get; private set; }

    public Uri Address => address;

    /// <summary>
    /// Seconds to wait before the next attempt. The delay is partly random, so that after a server failure not all players reconnect at once.
    /// </summary>
    public static double DelayAfter(int failures) =>
        Math.Min(FirstDelay * Math.Pow(2, failures) * (1 + (DelaySpread * ((2 * Random.Shared.NextDouble()) - 1))), LongestDelay);

    public void Open()
    {
        Change(States.Opening, SocketStatus.Connecting);
        Link();
    }

    /// <summary>Connects now if the socket is not connected, without waiting for the next automatic attempt.</summary>
    public void Reconnect()
    {
        if (link is not null)
            return;

        if (State != States.Reconnecting)
            Change(States.Reconnecting, SocketStatus.Reconnecting);
        Link();
    }

    public void Emit(string name, string arguments) => link?.Emit(name, arguments);

    public void Close()
    {
        State = States.Closed;
        closed.Cancel();
        link?.Close();
        link = null;
    }

    private void Link()
    {
        if (closed.IsCancellationRequested || link is not null)
            return;

        var fresh = link = new SocketLink(address, timeout);
        _ = Task.Run(async () =>
        {
            var end = await fresh.Run(() => Post(OnOpened), packet => Post(() => onPacket(packet)), error => Post(() => onStatus(SocketStatus.Error, error)), closed.Token);
            Post(() => OnEnded(end));
        });

        void Post(Action report) => loop.Post(() =>
        {
            if (link == fresh)
                report();
        });
    }

    private void OnOpened()
    {
        failures = 0;
        Change(States.Open, SocketStatus.Connected);
    }

    private void OnEnded(string status)
    {
        link = null;
        Change(reconnects ? States.Reconnecting : States.Closed, status);
        if (State == States.Reconnecting)
            ReconnectLater().Detach("A socket was not renewed");
    }

    private async Task ReconnectLater()
    {
        onStatus(SocketStatus.Reconnecting, "");
        await loop.RealSeconds(DelayAfter(failures++), closed.Token);
        Link();
    }

    private void Change(States state, string status)
    {
        State = state;
        onStatus(status, "");
    }
}
