namespace Crowd;

/// <summary>Guests whom somebody has made at another address than the others', to let all of them ask for too much at once.</summary>
public sealed class GreedyGuests
{
    /// <summary>As many as the backend lets an address make at once.</summary>
    public const int Number = 150;

    private const int AtOnce = 4;
    private const string Address = "10.2.0.1";

    private readonly List<Resident> guests = [];
    private readonly Stranger guesser;

    private GreedyGuests(Stranger guesser) => this.guesser = guesser;

    /// <param name="backend">The backend's address.</param>
    /// <param name="loginNames">Those whose passwords are guessed meanwhile.</param>
    public static async Task<GreedyGuests> Come(string backend, IReadOnlyList<string> loginNames)
    {
        var greedy = new GreedyGuests(new Stranger(backend, loginNames, Address));
        while (greedy.guests.Count < Number)
            greedy.guests.Add(await Resident.ComeAsGuest(backend, Address));
        return greedy;
    }

    public Task Ask(CancellationToken end) => Task.WhenAll(guests.Select(guest => new Greedy(guest, AtOnce).Ask(end)).Append(guesser.Ask(end)));
}
