using System.Globalization;
using System.Net;
using System.Net.Sockets;
using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Net;
using LocalBackend.Shops;
using LocalBackend.Social;
using LocalBackend.Startup;
using Microsoft.AspNetCore.HttpOverrides;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Microsoft.Data.Sqlite;

namespace LocalBackend;

/// <summary>A complete backend that runs within this process and listens on the loopback address.</summary>
public sealed class LocalBackendServer : IAsyncDisposable
{
    /// <summary>
    /// Slowest rate for sending a request's body, in bytes per second. A slower request is
    /// dropped: all senders are on this machine, so it would only occupy memory.
    /// </summary>
    private const double SlowestBody = 10_000;

    internal const string StateFile = "backend.sqlite";

    private readonly WebApplication application;
    private readonly Backend backend;
    private readonly bool deletesData;

    private LocalBackendServer(WebApplication application, Backend backend, Faults faults, string dataFolder, bool deletesData)
    {
        this.application = application;
        this.backend = backend;
        this.deletesData = deletesData;
        DataFolder = dataFolder;
        Control = new BackendControl(backend, faults);
    }

    /// <summary>The scheme, host and port, without a slash at the end.</summary>
    public string Address => backend.Address;

    public string DataFolder { get; }

    /// <summary>Whether no backend has run with this state before.</summary>
    public bool IsNew { get; private init; }

    /// <summary>Functions for tests, which players cannot reach.</summary>
    public BackendControl Control { get; }

    /// <summary>Describes how damaged state was recovered; null if it was not damaged.</summary>
    public StateRecovery? Recovery => backend.Database.Recovery;

    /// <inheritdoc cref="Faults.WhenDiskRefuses"/>
    public Action? WhenDiskRefuses
    {
        get => backend.Faults.WhenDiskRefuses;
        set => backend.Faults.WhenDiskRefuses = value;
    }

    /// <summary>Ends when the state is found to be damaged while the backend runs. The next start then goes on from the last copy.</summary>
    public Task Damage => backend.Faults.Damage.Task;

    public BackendSettings Settings => backend.Settings;

    /// <summary>Describes all requests and messages between client and backend, in the form of docs/wire.md.</summary>
    public string DescribeWire() => WirePage.Write(((IEndpointRouteBuilder)application).DataSources.SelectMany(source => source.Endpoints));

    public static async Task<LocalBackendServer> StartAsync(LocalBackendOptions? options = null, CancellationToken cancellation = default)
    {
        options ??= new LocalBackendOptions();
        var dataFolder = options.DataFolder is { } folder
            ? OwnersFolder.Create(folder)
            : Directory.CreateTempSubdirectory("vyx2-backend-").FullName;

        var claim = Claim(dataFolder);
        try
        {
            var server = await StartTwice(options, dataFolder, cancellation);
            server.backend.Workers.Add(claim);
            return server;
        }
        catch
        {
            await claim.DisposeAsync();
            throw;
        }
    }

    /// <summary>
    /// Gives a guest a new password if the old one was lost. Only the program that runs this backend for its own player can call this; no
    /// request can.
    /// </summary>
    /// <param name="loginName">The login name with its region, as in "GB|Anna".</param>
    /// <returns>False if the player is registered, and so has chosen a password.</returns>
    public bool ReplaceGuestPassword(string loginName, string password)
    {
        if (backend.Database.Run(db => Logins.FindByName(db, loginName)) is not { IsGuest: true, State: Login.Active } login)
            return false;

        var hash = Passwords.Hash(password);
        backend.Database.Run(db =>
        {
            Logins.Update(db, login with { PasswordHash = hash });
            RefreshTokens.Revoke(db, login.Id);
            SignInAttempts.ForgetAll(db, login);
        });
        return true;
    }

    /// <summary>Makes a page on which a player chooses a new password without a mail. Like <see cref="ReplaceGuestPassword"/>, no request can do this.</summary>
    /// <param name="name">The player's name, with the region if players of several countries have it.</param>
    /// <returns>The page's address; null if there is no such registered player.</returns>
    public string? OfferPassword(string name)
    {
        var order = new PasswordOrder(name);
        order.CarryOut(DataFolder);
        return order.Page;
    }

    public async ValueTask DisposeAsync()
    {
        await application.DisposeAsync();
        await End(backend.Database, backend.Workers, deletesData ? DataFolder : null);
    }

    /// <summary>Keeps other backends away from a data folder as long as the file is open. What the host orders for a player needs no claim.</summary>
    private static FileStream Claim(string dataFolder)
    {
        var path = Path.Combine(dataFolder, "running");
        try
        {
            return Core.StateFile.OpenForOwner(path, FileMode.OpenOrCreate, FileShare.None);
        }
        catch (IOException) when (File.Exists(path))
        {
            throw new IOException("Another backend runs with this state already. End that one first, or name another folder.");
        }
    }

    private static async Task<LocalBackendServer> StartTwice(LocalBackendOptions options, string dataFolder, CancellationToken cancellation)
    {
        try
        {
            return await Start(options, dataFolder, cancellation);
        }
        catch (SqliteException problem) when (Core.StateFile.IsDamage(problem))
        {
            // After a clean end the state is opened unchecked, but only once.
            return await Start(options, dataFolder, cancellation);
        }
    }

    private static async Task<LocalBackendServer> Start(LocalBackendOptions options, string dataFolder, CancellationToken cancellation)
    {
        var clock = new BackendClock();
        clock.Advance(options.ClockAhead);
        var database = new Database(Path.Combine(dataFolder, StateFile), clock, options.KeptCopies, options.Settings.DiskKeptFree);
        Backend? backend = null;
        try
        {
            backend = new Backend(
                options.Settings, clock, database, new ContentFiles(options.ContentFolder), new Notifications(), new TokenSigner(clock),
                new Outbox(Path.Combine(dataFolder, "outbox"), clock));
            return await Start(options, dataFolder, backend, cancellation);
        }
        catch
        {
            await End(database, backend?.Workers ?? [], options.DataFolder is null ? dataFolder : null);
            throw;
        }
    }

    /// <param name="database">The database to close.</param>
    /// <param name="workers">All that may still use it.</param>
    /// <param name="deleted">The folder to delete; null for none.</param>
    private static async Task End(Database database, IEnumerable<IAsyncDisposable> workers, string? deleted)
    {
        foreach (var worker in workers)
            await worker.DisposeAsync();
        database.Dispose();
        if (deleted is not null)
            Directory.Delete(deleted, recursive: true);
    }

    private static async Task<LocalBackendServer> Start(LocalBackendOptions options, string dataFolder, Backend backend, CancellationToken cancellation)
    {
        var (database, faults) = (backend.Database, backend.Faults);
        backend.ResidentAnswers.Begin();
        backend.SanctionNews.Begin();
        backend.ResidentVisits.Begin();

        if (options.TellsOfRecovery && database.Recovery?.RestoredFrom is { } copied)
            database.Run(db => RecoveryNews.Keep(db, copied));

        // State that is deleted at the end needs no copies.
        var copies = options.DataFolder is null ? null : new DailyCopies(backend, options.ChecksAfter);
        var earlier = database.Run(db => db.Text($"select value from secrets where name = 'address'"));
        var application = Build(backend, faults, copies, options.Port, earlier is null ? 0 : new Uri(earlier).Port);
        try
        {
            await application.StartAsync(cancellation);
        }
        catch
        {
            await application.DisposeAsync();
            throw;
        }

        backend.Address = application.Urls.Single();
        backend.Outbox.Renew(backend.Address, token => database.Run(db => MailLink.Works(db, token, backend.Clock.Now)));
        faults.Watch("Writing down the address", () => database.Run(db => db.Execute($"insert or replace into secrets values ('address', {backend.Address})")));
        return new LocalBackendServer(application, backend, faults, dataFolder, deletesData: options.DataFolder is null) { IsNew = earlier is null };
    }

    /// <summary>Binds a server that may take any port to the one of its last start, because pages that are still open link to it.</summary>
    private static Socket Bind(EndPoint place, int earlierPort)
    {
        try
        {
            if (place is IPEndPoint { Port: 0 } free)
                return SocketTransportOptions.CreateDefaultBoundListenSocket(new IPEndPoint(free.Address, earlierPort));
        }
        catch (SocketException)
        {
            // Another program has taken the port meanwhile.
        }

        return SocketTransportOptions.CreateDefaultBoundListenSocket(place);
    }

    private static WebApplication Build(Backend backend, Faults faults, DailyCopies? copies, int port, int earlierPort)
    {
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.Services.AddRoutingCore();
        builder.Services.AddSingleton<IHostLifetime, GuestLifetime>();
        builder.Services.Configure<HostOptions>(host => host.ShutdownTimeout = TimeSpan.FromSeconds(1));
        builder.Services.Configure<SocketTransportOptions>(sockets => sockets.CreateBoundListenSocket = place => Bind(place, earlierPort));
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            kestrel.AddServerHeader = false;
            kestrel.Limits.MinRequestBodyDataRate = new MinDataRate(SlowestBody, TimeSpan.FromSeconds(5));
            kestrel.Listen(IPAddress.Loopback, port, endpoint =>
            {
                endpoint.Protocols = HttpProtocols.Http1;
                if (!backend.Settings.IsForGroup)
                    endpoint.Use(next => connection => Doorkeeper.IsOfOtherAccount(connection) ? Task.CompletedTask : next(connection));
            });
        });

        var application = builder.Build();

        application.Use((http, next) => KeepCommonRules(backend, http, next));

        // A proxy in front of the backend says which address clients have used. This is only believed if the proxy runs on this machine.
        application.UseForwardedHeaders(new ForwardedHeadersOptions { ForwardedHeaders = ForwardedHeaders.XForwardedProto | ForwardedHeaders.XForwardedHost });
        application.UseWebSockets();
        application.UseRouting();

        var deletedLogins = new DeletedLogins(backend);
        var subscriptions = new Subscriptions(backend);
        var keepingUp = new Lock();
        var calls = new CallHandler(backend, faults, KeepUp);
        foreach (var service in AllServices.Create(backend))
            service.Map(new Routes(application, calls, service));
        return application;

        void KeepUp()
        {
            // Nobody waits for what somebody else's request does already.
            if (!keepingUp.TryEnter())
                return;

            try
            {
                Try(deletedLogins.RemoveOverdue);
                Try(subscriptions.RenewDue);
                Try(backend.Residents.KeepUp);
                Try(backend.Jury.DecideDue);
                Try(() => copies?.KeepUp());
            }
            finally
            {
                keepingUp.Exit();
            }
        }

        // The request that happens to come first has nothing to do with this work, and must not fail with it.
        void Try(Action work) => faults.Watch("Work that has become due", work);
    }

    /// <summary>
    /// Adds the date to every answer, because clients set their clock by it. An unknown method is answered like an unknown address.
    /// </summary>
    private static async Task KeepCommonRules(Backend backend, HttpContext http, RequestDelegate next)
    {
        http.Response.Headers.Date = backend.Clock.Now.ToString("R", CultureInfo.InvariantCulture);
        if (!Doorkeeper.LetsIn(http.Request, backend.Settings.IsForGroup))
        {
            http.Response.StatusCode = StatusCodes.Status403Forbidden;
            return;
        }

        await next(http);
        if (http.Response is { HasStarted: false, StatusCode: StatusCodes.Status405MethodNotAllowed })
            http.Response.StatusCode = StatusCodes.Status404NotFound;
    }
}
