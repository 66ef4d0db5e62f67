using Engine.Input;
using Engine.Testing;
using Plays;
using Zephra.Net;

namespace Monkey;

/// <summary>A player without a plan. He likes best what he has tried least.</summary>
internal sealed class Ape(Town town, Player player, Random chance)
{
    private const int StepsRemembered = 25;

    /// <summary>The one button that he is kept from, as nobody gets back to a room without an account.</summary>
    private const string Forbidden = "/Delete";

    /// <summary>For so long he mostly presses Escape, and then he only clicks, as some ways out ask questions that Escape puts off.</summary>
    private const int AttemptsOfAKind = 30;

    /// <summary>On a busy machine he gets few of them done in the longest time.</summary>
    private const int LeastAttempts = 1000;

    private static readonly TimeSpan LongestWayBack = TimeSpan.FromMinutes(5);
    private static readonly (int, int)[] Windows = [(1280, 720), (540, 960), (1280, 720), (900, 900), (1920, 1080), (640, 400)];
    private static readonly string[] Texts =
        ["hi :)", "Anna", "Benny", "you are stupid", "<b>bold</b> <size=900>big", "", " ", "{0} %s \\ \" '", "ÆØÅ ß 😀", "VIP-WEEK-2026", "ape@example.org", new('w', 400)];

    /// <summary>What a bad line makes a healthy program write down.</summary>
    private static readonly string[] Excused =
    [
        "ServiceException", "MultiplayerException", "RoomEntryException", "MiniGameConnectionException", "UnknownPurchaseException", "NotEnoughCurrencyException", "ItemNotFoundException", "503 (Service Unavailable)", "504 (Gateway Timeout)", "Connection refused",
        "An error occurred while sending the request", "Entry failed to load Zephra.Net.DiscoveryDataModel",
    ];

    private readonly Dictionary<string, int> tries = [];
    private readonly Queue<string> lastSteps = [];
    private int linesRead;

    /// <summary>As which he has begun.</summary>
    public Kind Kind { get; } = player.Kind!.Value;

    public Player Player { get; private set; } = player;

    public string ProfileId { get; private set; } = player.ProfileId;

    public int Steps { get; private set; }

    public HashSet<string> Screens { get; } = [];

    public void Step()
    {
        Steps++;
        var (x, y) = (chance.Next(Player.Window.Width), chance.Next(Player.Window.Height));
        switch (chance.Next(1000))
        {
            case < 1:
                Remember("restarts").Restarts();
                break;
            case < 2:
                Remember("is killed").IsKilled().StartsTheGame();
                break;
            case < 3 when Kind != Kind.Guest && Player.Ask(() => Sight.StandsInARoom):
                PlaysOnAtAnotherMachine();
                break;
            case < 5 when Player.Ask(() => Sight.StandsInARoom):
                Remember("goes to another room").WaitsFor(Player.Ask(Sight.GoElsewhere));
                break;
            case < 10:
                var (width, height) = Pick(Windows);
                Remember($"resizes to {width} x {height}").ResizesTheWindow(width, height);
                break;
            case < 40:
                var key = Pick([Key.Escape, Key.Escape, Key.Enter, Key.Tab, Key.F5]);
                Remember($"presses {key}").Presses(key);
                break;
            case < 70:
                Remember($"turns the wheel at {x}, {y}").PointsAt(x, y).TurnsTheWheel(chance.Next(-8, 9));
                break;
            case < 100:
                Remember($"drags from {x}, {y}").PointsAt(x, y).DragsBy(chance.Next(-300, 300), chance.Next(-300, 300));
                break;
            case < 150:
                Remember($"clicks at {x}, {y}").ClicksAt(x, y);
                break;
            case < 200:
                Remember("waits").Waits(0.4);
                break;
            default:
                ClickSomething(tries);
                break;
        }
    }

    /// <summary>By a restart or through a door, and without a click: that could take what waits for him.</summary>
    public void EntersARoomAnew()
    {
        // Whoever does not restart comes again with a new token, which he needs once an hour.
        town.Backend.ExpireTokens(ProfileId);
        var restarts = chance.Next(2) == 0;
        if (restarts)
            Remember("restarts").Restarts().Finds(() => Sight.StandsInARoom || Sight.IsAtUnsavedWork);

        // The program goes on with what was not saved.
        if (!restarts || Player.Ask(() => Sight.IsAtUnsavedWork))
            Remember("goes to another room").Until(() => Player.WaitsFor(Player.Ask(Sight.GoElsewhere)) ? null : "cannot leave his room");
        Player.Finds(() => Sight.StandsInARoom);
    }

    public Player Remember(string step)
    {
        lastSteps.Enqueue(step);
        if (lastSteps.Count > StepsRemembered)
            lastSteps.Dequeue();
        return Player;
    }

    /// <summary>By Escape and by clicks. Only who has signed out may begin anew, and who lacks an avatar gets one.</summary>
    /// <returns>A complaint, or none.</returns>
    public string? GetsBackToARoom()
    {
        var (end, signedOut) = (Player.TimePlayed + LongestWayBack, 0);

        // By habit he would leave out the very buttons that lead back.
        var triesOfThisWay = new Dictionary<string, int>();
        for (var attempt = 1; !Player.Ask(() => Sight.IsInARoom); attempt++)
        {
            if (Player.TimePlayed > end && attempt > LeastAttempts)
            {
                var lastWords = Player.Log.Where(line => !line.StartsWith("Info:", StringComparison.Ordinal)).TakeLast(8).Select(line => line.Split('\n')[0]);
                var complaint = $"cannot get back to a room; {Player.Picture($"monkey-stuck-{Player.Name}-{Steps}")} shows where he is stuck\n{string.Join('\n', lastWords)}";
                Remember("gives up and restarts").Restarts();
                return complaint;
            }

            signedOut = Player.Waits(0.25).Ask(() => Sight.IsSignedIn) ? 0 : signedOut + 1;
            if (signedOut > 0 && signedOut % 20 == 0)
                BeginsAnew();
            else if (attempt % 20 == 0 && Player.Ask(() => Sight.LacksAnAvatar))
                Remember("chooses an avatar").Presses(Key.Escape).Waits(1).Clicks("Girl").Clicks("Next").Waits(5);
            else if (attempt % 20 == 0 && Player.Ask(() => Sight.MustSaveHisHome))
                Remember("gives up his home").WaitsFor(Player.Ask(Sight.GiveUpHomeAndGoElsewhere));
            else if (signedOut == 0 && (chance.Next(3) == 0 || int.IsOddInteger(attempt / AttemptsOfAKind)))
                ClickSomething(triesOfThisWay);
            else if (signedOut == 0)
                Player.Presses(Key.Escape);
        }

        // His last click may still claim something.
        ProfileId = Player.Waits(0.25).Finds(() => !HttpRequest.IsAnyUnderWay).ProfileId;
        return null;
    }

    public IEnumerable<string> NewFaults()
    {
        var lines = Player.Log.Skip(linesRead).ToList();
        linesRead += lines.Count;
        return lines.Where(line => (line.StartsWith("Exception:", StringComparison.Ordinal) && !Excused.Any(line.Contains)) || (Witness.HasWritten(line) && (town.IsWell || !ScreenTruths.IsExcusedByFailures(line))));
    }

    public string Account(string picture)
    {
        var steps = string.Join("\n", lastSteps.Select(step => "  " + step));
        try
        {
            return $"{steps}\nPicture: {Player.Picture(picture)}";
        }
        catch (Xunit.Sdk.XunitException)
        {
            return steps;
        }
    }

    private void ClickSomething(Dictionary<string, int> tried)
    {
        var random = chance;
        if (Player.Ask(() => Sight.Choose(tried, Forbidden, random)) is not var (screen, path, x, y, takesText))
        {
            Player.Waits(0.2);
            return;
        }

        Screens.Add(screen);
        tried[path] = tried.GetValueOrDefault(path) + 1;
        Remember($"clicks {path}").ClicksAt(x, y);
        if (takesText)
        {
            var text = Pick(Texts);
            Remember($"types \"{text[..Math.Min(text.Length, 30)]}\"").Types(text);
            if (chance.Next(3) > 0)
                Player.Presses(Key.Enter);
        }
        else if (chance.Next(6) == 0)
        {
            Remember("clicks again").ClicksAt(x, y);
        }
        else if (chance.Next(6) == 0)
        {
            Remember("double-clicks").DoubleClicksAt(x, y);
        }
        else if (chance.Next(10) == 0)
        {
            // What does nothing is told only to who waits for it.
            Remember("looks what it does").Waits(3.5);
        }
    }

    /// <summary>The first game still runs while the second one starts.</summary>
    private void PlaysOnAtAnotherMachine()
    {
        var former = Remember("starts the game at another machine, too");
        Player = LogsIn(former.Name);
        linesRead = 0;
        former.Waits(1).ClosesTheGame();
    }

    private void BeginsAnew()
    {
        Remember("begins anew").ClosesTheGame();
        linesRead = 0;
        Player = Kind == Kind.Guest
            ? town.Newcomer("Cleo" + string.Concat(Enumerable.Range(0, 4).Select(_ => chance.Next(10)))).SignsUp()
            : LogsIn(Player.Name);
    }

    private Player LogsIn(string name)
    {
        // A call that fails now would only lead to "Try again".
        town.Backend.CancelOrderedFailures();
        return town.Newcomer(name).Clicks("Log in").LogsIn(name);
    }

    private T Pick<T>(T[] choices) => choices[chance.Next(choices.Length)];
}
