using Engine.Storage;
using Newtonsoft.Json;

namespace Zephra.Account;

/// <summary>
/// The passwords and tokens of those who play on this machine. They outlast the program only in the machine's safe, and
/// there as one entry, so that the safe asks the player at most once.
/// </summary>
public sealed class Credentials
{
    private const string Key = "credentials";

    private static readonly TimeSpan LongestWaitAtEnd = TimeSpan.FromSeconds(3);
    private static readonly StaticState<Credentials> Current = new(() => new Credentials());

    private readonly ISecretStore secrets = App.Secrets;
    private readonly PlayPlace place = PlayPlace.Current;
    private readonly Task<Content> opening;
    private Content? content;
    private Task writing = Task.CompletedTask;

    private Credentials()
    {
        opening = Task.Run(Read);
        App.Lifecycle.Quitting += FinishWriting;
    }

    public static Credentials Instance => Current.Value;

    /// <summary>Ends when the safe has answered. Whoever reads earlier waits for it, and the picture with him.</summary>
    public Task Opened => opening;

    /// <summary>Of the player who is signed in.</summary>
    public Credential? Session
    {
        get => Present.Session;
        set => Replace(Present with { Session = value });
    }

    /// <summary>Of all remembered logins, by <see cref="LoginHistoryData.Key"/>.</summary>
    public IReadOnlyDictionary<string, Credential> Logins
    {
        get => Present.Logins;
        set => Replace(Present with { Logins = value });
    }

    private Content Present => content ??= opening.GetAwaiter().GetResult();

    private async Task<Content> Read()
    {
        if (await Read(place.NameSecret(Key)) is { } content)
            return content;

        if (!place.HasEarlierPlayers || await Read(Key) is not { } earlier)
            return Content.Empty;

        // Whoever was signed in last may have played elsewhere.
        earlier = earlier with { Session = null };
        await Write(Task.CompletedTask, JsonConvert.SerializeObject(earlier));
        return earlier;
    }

    private async Task<Content?> Read(string key)
    {
        Content? content = null;
        foreach (var text in await secrets.GetAll(key))
        {
            try
            {
                var entry = JsonConvert.DeserializeObject<Content>(text) ?? Content.Empty;
                content = content?.With(entry) ?? entry;
            }
            catch (JsonException)
            {
                // The message would show what the entry holds.
                Log.Error("The passwords and tokens in this machine's safe are damaged; players have to sign in again");
            }
        }

        return content;
    }

    private void Replace(Content changed)
    {
        var (before, after) = (JsonConvert.SerializeObject(Present), JsonConvert.SerializeObject(changed));
        content = changed;
        if (after == before)
            return;

        var earlier = writing;
        writing = Task.Run(() => Write(earlier, after));
        if (App.Lifecycle.IsQuitting)
            FinishWriting();
    }

    private async Task Write(Task earlier, string text)
    {
        await earlier;
        try
        {
            await secrets.Set(place.NameSecret(Key), text);
        }
        catch (Exception e)
        {
            Log.Exception(e, "The passwords and tokens could not be put into this machine's safe");
        }
    }

    private void FinishWriting() => writing.Wait(LongestWaitAtEnd);

    private sealed record Content(Credential? Session, IReadOnlyDictionary<string, Credential> Logins)
    {
        public static readonly Content Empty = new(null, new Dictionary<string, Credential>());

        /// <summary>Adds the logins of an older entry, of which this one does not know because the safe was closed.</summary>
        public Content With(Content older) => this with { Logins = Logins.Concat(older.Logins).DistinctBy(login => login.Key).ToDictionary() };
    }
}
