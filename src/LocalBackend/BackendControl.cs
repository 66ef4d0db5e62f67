using LocalBackend.Accounts;
using LocalBackend.Http;

namespace LocalBackend;

/// <summary>What a test may do to a running backend; nothing of it can be reached over the wire.</summary>
public sealed class BackendControl
{
    private readonly Backend _backend;
    private readonly Faults _faults;

    internal BackendControl(Backend backend, Faults faults)
    {
        _backend = backend;
        _faults = faults;
    }

    public DateTimeOffset Now => _backend.Clock.Now;

    /// <summary>Failures that no test ordered, each with its place; empty in a healthy run.</summary>
    public IReadOnlyCollection<string> UnexpectedFailures => _faults.Unexpected;

    public void AdvanceClock(TimeSpan time) => _backend.Clock.Advance(time);

    /// <summary>Lets the next call whose path holds the text fail without being carried out.</summary>
    public void FailOnce(string pathPart = "", int status = 503) => _faults.Order(pathPart, status);

    /// <summary>Makes the access tokens of a player invalid; the refresh token still works.</summary>
    public void ExpireTokens(string profileId) => _backend.Database.Run(db => Logins.ExpireTokens(db, profileId));

    /// <summary>Breaks the socket connections of a player.</summary>
    public void DropSockets(string profileId) => _backend.Notifications.Drop(profileId);
}
