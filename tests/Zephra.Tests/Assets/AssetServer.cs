using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;
using ContentFormat;
using Zephra.Net;

namespace Zephra.Tests;

/// <summary>An asset service with the few files that a test gives it.</summary>
internal sealed class AssetServer : IDiscoveryService, IDisposable
{
    private readonly HttpListener listener = new();
    private readonly string address;
    private readonly Dictionary<string, byte[]> files = [];

    public AssetServer()
    {
        using (var probe = new TcpListener(IPAddress.Loopback, 0))
        {
            probe.Start();
            address = $"http://127.0.0.1:{((IPEndPoint)probe.LocalEndpoint).Port}/";
        }

        listener.Prefixes.Add(address);
        listener.Start();
        Task.Run(Answer);
    }

    public List<string> Requests { get; } = [];

    /// <summary>Happens while the first bundle that is asked for next is on its way.</summary>
    public Action? Meanwhile { get; set; }

    /// <summary>So many of the next answers break off.</summary>
    public int Breaks { get; set; }

    /// <summary>The text in the item "coat" of the next build.</summary>
    public string Coat { get; set; } = "wool";

    /// <summary>Publishes a build whose bundles are the folders; a file's keys are its path and its bare name. Each build has the item "coat".</summary>
    public void Publish(string build, IReadOnlyDictionary<string, string> texts, IReadOnlyDictionary<string, string[]>? labels = null)
    {
        var bundles = new Dictionary<string, string>();
        var assets = new List<Catalogue.Asset>();
        foreach (var folder in texts.GroupBy(file => file.Key[..file.Key.LastIndexOf('/')]))
        {
            var content = folder.Select(file => (Name: file.Key[(folder.Key.Length + 1)..], Bytes: Encoding.UTF8.GetBytes(file.Value))).ToList();
            var bundle = files[$"bundles/{folder.Key}.bundle"] = Bundle.Write(content);
            bundles[folder.Key] = Convert.ToHexStringLower(SHA256.HashData(bundle));
            assets.AddRange(content.Select(file =>
            {
                var key = file.Name.Split('.')[0];
                return new Catalogue.Asset([key, $"{folder.Key}/{key}"], labels?.GetValueOrDefault(folder.Key) ?? [], folder.Key, file.Name);
            }));
        }

        files["coat.bundle"] = Bundle.Write([("coat.txt", Encoding.UTF8.GetBytes(Coat))]);
        files["catalog_test_hd.json"] = new Catalogue(bundles, assets).Write();
        files["1.txt"] = Encoding.UTF8.GetBytes($"{build}\r\n ");
    }

    /// <summary>Gives the archive that a game with the published build brings along.</summary>
    public byte[] Pack(string build) =>
        Bundle.Write(files.Select(file => ($"{build}/{(file.Key == "coat.bundle" ? "hd/" : "")}{file.Key}", file.Value)));

    /// <summary>Hands out another file in place of a published one.</summary>
    public void Replace(string name, byte[] file) => files[name] = file;

    public Task<IReadOnlyList<DiscoveryEndpointEntry>> GetServices(DiscoveryRegion region, CancellationToken ct) =>
        Task.FromResult<IReadOnlyList<DiscoveryEndpointEntry>>([new DiscoveryEndpointEntry { Id = "assets", Endpoint = address }]);

    public void Dispose() => listener.Close();

    private async Task Answer()
    {
        while (listener.IsListening)
        {
            var call = await listener.GetContextAsync();
            var path = call.Request.Url!.AbsolutePath;
            if (Breaks > 0)
            {
                Breaks--;
                call.Response.ContentLength64 = 2;
                await call.Response.OutputStream.WriteAsync("?"u8.ToArray());
                call.Response.Abort();
                continue;
            }

            lock (Requests)
                Requests.Add(path);
            var name = path.Split('/') is [.., "bundles", var bundle] ? $"bundles/{bundle}" : path[(path.LastIndexOf('/') + 1)..];
            if (name.EndsWith(".bundle", StringComparison.Ordinal))
            {
                Meanwhile?.Invoke();
                Meanwhile = null;
            }

            if (files.TryGetValue(name, out var file))
                await call.Response.OutputStream.WriteAsync(file);
            else
                call.Response.StatusCode = 404;
            call.Response.Close();
        }
    }
}
