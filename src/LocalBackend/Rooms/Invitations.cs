using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rooms;

/// <summary>
/// The invitations of the last ten minutes. Each leads to a friend and not to a room, so whoever has one is told where the friend has gone on to.
/// </summary>
internal sealed class Invitations
{
    private static readonly TimeSpan Life = TimeSpan.FromMinutes(10);

    private readonly Backend backend;
    private readonly List<Invitation> open = [];

    public Invitations(Backend backend)
    {
        this.backend = backend;
        backend.Notifications.Parted += (one, other) => Forget(old => (old.Host, old.Guest) == (one, other) || (old.Host, old.Guest) == (other, one));
    }

    /// <param name="change">The transaction after which the guest is told.</param>
    /// <param name="host">The player who invites.</param>
    /// <param name="guest">The invited friend.</param>
    /// <param name="place">Where the host is, in the members of the message.</param>
    public void Send(IChange change, string host, string guest, JObject place)
    {
        change.Notify(guest, PresenceNews.InvitedToRoom, Write(host, place));
        if (!backend.Settings.KnowsAdditions)
            return;

        Forget(old => (old.Host, old.Guest) == (host, guest));
        lock (open)
            open.Add(new Invitation(host, guest, backend.Clock.Now + Life) { Place = place });
    }

    /// <summary>Tells those whom a player has invited where he has gone on to.</summary>
    /// <param name="change">The transaction after which they are told.</param>
    /// <param name="host">The player.</param>
    /// <param name="findPlace">Gives the new place for a guest; without members if the guest cannot come there.</param>
    public void Follow(IChange change, string host, Func<string, JObject> findPlace)
    {
        foreach (var invitation in Find(invitation => invitation.Host == host))
        {
            invitation.Place = findPlace(invitation.Guest);
            change.Notify(invitation.Guest, PresenceNews.InvitedToRoom, Repeat(invitation));
        }
    }

    /// <summary>Repeats the invitations of a player whose line was down, since he may have missed them, or where his friends have gone.</summary>
    /// <param name="guest">The player.</param>
    /// <param name="run">The run of his game. Another one does not know what has arrived in the last.</param>
    public void Repeat(string guest, string run) => Find(invitation => invitation.Guest == guest).ForEach(invitation => backend.Notifications.Send(
        guest, PresenceNews.InvitedToRoom, invitation.IsAccepted || invitation.ArrivedIn == run ? Repeat(invitation) : Write(invitation.Host, invitation.Place)));

    /// <summary>From now on, this run of the guest's game is only told where his friends have gone.</summary>
    public void NoteArrival(string guest, string run) => Find(invitation => invitation.Guest == guest).ForEach(invitation => invitation.ArrivedIn = run);

    /// <summary>Keeps a guest who has come to a friend from being invited there again.</summary>
    public void NoteVisit(string guest, string roomId) =>
        Find(invitation => invitation.Guest == guest && (string?)invitation.Place["RoomId"] == roomId).ForEach(static invitation => invitation.IsAccepted = true);

    private static JObject Repeat(Invitation invitation) => new(Write(invitation.Host, invitation.Place)) { ["isRepeated"] = true };

    private static JObject Write(string host, JObject place) => new(place) { ["InviterProfileId"] = host };

    private List<Invitation> Find(Predicate<Invitation> which)
    {
        Forget(old => old.End <= backend.Clock.Now);
        lock (open)
            return open.FindAll(which);
    }

    private void Forget(Predicate<Invitation> which)
    {
        lock (open)
            open.RemoveAll(which);
    }

    private sealed class Invitation(string host, string guest, DateTimeOffset end)
    {
        public string Host => host;

        public string Guest => guest;

        public DateTimeOffset End => end;

        public required JObject Place { get; set; }

        public string? ArrivedIn { get; set; }

        public bool IsAccepted { get; set; }
    }
}
