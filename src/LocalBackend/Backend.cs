using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Creations;
using LocalBackend.Net;
using LocalBackend.Quests;
using LocalBackend.Rewards;
using LocalBackend.Rooms;
using LocalBackend.Shops;

namespace LocalBackend;

/// <summary>Everything that the services share.</summary>
internal sealed record Backend(
    BackendSettings Settings,
    BackendClock Clock,
    Database Database,
    ContentFiles Content,
    Notifications Notifications,
    TokenSigner Tokens,
    Outbox Outbox)
{
    public Faults Faults { get; } = new();

    public Allowances Allowances { get; } = new(Clock);

    public AwaitedPlaces AwaitedPlaces { get; } = new();

    public Invitations Invitations => field ??= new Invitations(this);

    public Catalogue Catalogue => field ??= new Catalogue(Content, Settings.GameId);

    public Grants Grants => field ??= new Grants(this);

    public Seasons Seasons => field ??= new Seasons(this);

    public SeasonCurrency SeasonCurrency => field ??= new SeasonCurrency(this);

    public Collects Collects { get; } = new(Clock);

    public Bonuses Bonuses => field ??= new Bonuses(this);

    public CalendarBook Calendar => field ??= new CalendarBook(this);

    public Arrivals Arrivals => field ??= new Arrivals(this);

    public QuestBook Quests => field ??= new QuestBook(this);

    public Jury Jury => field ??= new Jury(this, new CompetitionCalendar(Content));

    public Residents Residents => field ??= new Residents(this);

    public ResidentVisits ResidentVisits => field ??= new ResidentVisits(this);

    public ResidentAnswers ResidentAnswers => field ??= new ResidentAnswers(this);

    public SanctionNews SanctionNews => field ??= new SanctionNews(this);

    public ReceivedReports Reports { get; } = new();

    /// <summary>Opens an address in a browser; null for this machine's browser. The function returns false if nothing opened.</summary>
    public Func<string, bool>? OpenPage { get; set; }

    /// <summary>Background work, which has to end before the database is closed.</summary>
    public List<IAsyncDisposable> Workers { get; } = [];

    /// <summary>The server's address for programs on this machine, without a slash at the end. It is empty until the server listens.</summary>
    public string Address { get; set; } = "";

    /// <summary>The words for a page, in the language that the browser asks for.</summary>
    public Wording Words(Call call) => new(this, call.Header("Accept-Language"));

    /// <summary>Adds background work that is repeated once the timer gets an interval.</summary>
    public Timer AddWorker(string name, Action work)
    {
        var timer = new Timer(_ => Faults.Watch(name, work));
        Workers.Add(timer);
        return timer;
    }
}
