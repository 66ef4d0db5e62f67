using Engine.Storage;
using Newtonsoft.Json;

namespace Zephra.Account;

/// <summary>
/// The passwords and tokens of the players on this machine. They are stored only in the operating system's secret store, as a single
/// entry, so that the store asks the player for permission at most once.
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

    /// <summary>Ends when the secret store has been read. Using the credentials before that blocks the main thread.</summary>
    public Task Opened => opening;

    /// <summary>The secrets of the player who is signed in.</summary>
    public Credential? Session
    {
        get => Present.Session;
        set => Replace(Present with { Session = value });
    }

    /// <summary>The secrets of all remembered logins, by <see cref="LoginHistoryData.Key"/>.</summary>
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

        // The last session of an earlier version may belong to another data folder or backend, so only the logins are taken over.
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
                // The exception is not logged, because its message may quote the secrets.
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

        /// <summary>Adds the logins of an older entry. They are missing here if the secret store was locked when this entry was written.</summary>
        public Content With(Content older) => this with { Logins = Logins.Concat(older.Logins).DistinctBy(login => login.Key).ToDictionary() };
    }
}
