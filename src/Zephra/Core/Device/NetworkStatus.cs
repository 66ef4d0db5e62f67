using System.Net.NetworkInformation;

namespace Zephra.Core;

/// <summary>Finds out whether a lost connection means that there is no internet at all.</summary>
public sealed class NetworkStatus(Func<bool>? isReachable = null, Func<Task<bool>>? ping = null)
{
    /// <summary>The address of a public name server. Being a number, it can be reached without asking another name server.</summary>
    private const string UrlToPing = "9.9.9.9";

    private static readonly TimeSpan WaitingTime = TimeSpan.FromSeconds(20);
    private static readonly StaticState<NetworkStatus> Current = new(() => new NetworkStatus());

    private readonly Func<bool> isReachable = isReachable ?? NetworkInterface.GetIsNetworkAvailable;
    private readonly Func<Task<bool>> ping = ping ?? Ping;
    private bool hasConnection;

    public event Action? LostConnection;

    public static NetworkStatus Instance => Current.Value;

    /// <summary>Tests the connection, unless it is known to work.</summary>
    public async Task<bool> HasConnection() => hasConnection || await TestConnection();

    public async Task<bool> TestConnection()
    {
        hasConnection = isReachable() && await ping();
        if (!hasConnection)
            Report.Error("Internet connection : NONE");
        return hasConnection;
    }

    public void OnConnected() => hasConnection = true;

    public async Task OnDisconnected()
    {
        if (!await TestConnection())
            LostConnection?.Invoke();
    }

    private static async Task<bool> Ping()
    {
        try
        {
            using var probe = new Ping();
            return (await probe.SendPingAsync(UrlToPing, WaitingTime)).Status == IPStatus.Success;
        }
        catch (Exception e) when (e is PingException or PlatformNotSupportedException)
        {
            return false;
        }
    }
}
