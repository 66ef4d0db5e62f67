namespace LocalBackend.Net;

/// <summary>Thrown to leave the transaction of a request before work that takes long, so that other players need not wait for it.</summary>
/// <param name="name">Name under which the result is kept.</param>
/// <param name="work">The work.</param>
/// <param name="guesser">Who has typed the password, if the work compares or hashes one; otherwise null.</param>
internal sealed class LongWork(string name, Func<object?> work, string? guesser) : Exception
{
    public string Name => name;

    public Func<object?> Work => work;

    public string? Guesser => guesser;
}
