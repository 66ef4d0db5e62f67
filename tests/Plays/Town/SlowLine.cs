using System.Net;
using System.Net.Sockets;
using System.Threading.Channels;

namespace Plays;

/// <summary>
/// A line to the backend that takes its time in both directions. Opening a connection takes as long as over https, where the first word can only be said after
/// two ways there and back.
/// </summary>
internal sealed class SlowLine : IDisposable
{
    private readonly TcpListener listener = new(IPAddress.Loopback, port: 0);
    private readonly CancellationTokenSource ended = new();
    private readonly int port;

    public SlowLine(string backend)
    {
        port = new Uri(backend).Port;
        listener.Start();
        _ = Task.Run(Serve);
    }

    public string Address => $"http://{listener.LocalEndpoint}";

    /// <summary>How long each way takes, there or back.</summary>
    public TimeSpan Delay { get; set; }

    /// <summary>Whether nothing arrives at the backend. A connection that has lost something never works again, but nobody is told.</summary>
    public bool LosesRequests { get; set; }

    /// <summary>Whether nothing arrives at the player.</summary>
    public bool LosesAnswers { get; set; }

    public void Dispose()
    {
        listener.Dispose();
        ended.Cancel();
        ended.Dispose();
    }

    private Task Travel(bool isLost, int ways = 1) => Task.Delay(isLost ? Timeout.InfiniteTimeSpan : ways * Delay, ended.Token);

    private async Task Serve()
    {
        while (true)
            _ = Connect(await listener.AcceptTcpClientAsync());
    }

    private async Task Connect(TcpClient player)
    {
        using var backend = new TcpClient();
        using (player)
        {
            await Travel(LosesRequests, ways: 4);
            await backend.ConnectAsync(IPAddress.Loopback, port);
            await Task.WhenAll(Carry(player, backend, () => LosesRequests), Carry(backend, player, () => LosesAnswers));
        }
    }

    private async Task Carry(TcpClient from, TcpClient to, Func<bool> isLost)
    {
        var underWay = Channel.CreateUnbounded<(Task Journey, byte[] Bytes)>();
        var arrival = Arrive();
        try
        {
            var buffer = new byte[1 << 16];
            while (await from.GetStream().ReadAsync(buffer) is > 0 and var count)
                underWay.Writer.TryWrite((Travel(isLost()), buffer[..count]));
        }
        catch (IOException)
        {
            // One side has broken the connection off, so it ends for the other one too.
        }

        underWay.Writer.Complete();
        await arrival;

        async Task Arrive()
        {
            await foreach (var (journey, bytes) in underWay.Reader.ReadAllAsync())
            {
                await journey;
                await to.GetStream().WriteAsync(bytes);
            }

            to.Client.Shutdown(SocketShutdown.Send);
        }
    }
}
