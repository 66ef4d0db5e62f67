using System.Net;
using System.Runtime.CompilerServices;

namespace Zephra.Tests.Net;

/// <summary>All tests run on a machine whose proxy reaches nobody.</summary>
internal sealed class SystemProxy : IWebProxy
{
    public static readonly SystemProxy Instance = new();

    public ICredentials? Credentials { get; set; }

    /// <summary>Where the program was looking for a proxy when it last did.</summary>
    public Thread? Asker { get; private set; }

    public Uri GetProxy(Uri destination)
    {
        Asker = Thread.CurrentThread;
        return new Uri("http://127.0.0.1:9");
    }

    public bool IsBypassed(Uri host) => false;

    [ModuleInitializer]
    internal static void Begin() => HttpClient.DefaultProxy = Instance;
}
