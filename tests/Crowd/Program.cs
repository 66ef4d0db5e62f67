/*
 * Either makes an old town and ends, or lets a crowd play against a running backend and prints how
 * long it waited. For a crowd, the residents sign up or come back, enter the plaza and stroll
 * until the time is over or Ctrl+C is pressed, while sign-ins and perhaps a greedy player run
 * beside them. One token ends all of that. The exit code is 0 after a full run, 1 if a request
 * cannot be made and 2 for wrong arguments.
 */
using Crowd;

if (args is ["--make", "home" or "group", "--old", var town])
{
    await (args[1] == "home" ? OldTown.MakeHome(town) : OldTown.MakeGroup(town));
    Console.WriteLine($"{town} is a year old. Start a backend with it: --data {town}");
    return 0;
}

const int MostPlayers = 500;

// Reads the arguments as pairs, dropping an odd last one and keeping the first of a repeated name.
// The length check at the end of the condition below catches both, and unknown names too:
// --players 5 --players 7 leaves one key, and 4 is not 2 times 1.
var given = args.Chunk(2).Where(pair => pair.Length == 2).DistinctBy(pair => pair[0]).ToDictionary(pair => pair[0], pair => pair[1]);
if (!Uri.TryCreate(given.GetValueOrDefault("--backend", "http://127.0.0.1:7700"), UriKind.Absolute, out var backend) || !backend.IsLoopback
    || !int.TryParse(given.GetValueOrDefault("--players", "23"), out var players) || players is < 1 or > MostPlayers
    || !double.TryParse(given.GetValueOrDefault("--minutes", "10"), System.Globalization.CultureInfo.InvariantCulture, out var minutes) || minutes is not (> 0 and <= 600)
    || given.GetValueOrDefault("--sit", "yes") is not ("yes" or "no")
    || given.GetValueOrDefault("--greedy", "no") is not ("yes" or "no" or "stranger" or "guests")
    || given.GetValueOrDefault("--school", "no") is not ("yes" or "no")
    || args.Length != 2 * given.Keys.Intersect(["--backend", "--players", "--minutes", "--sit", "--greedy", "--school", "--old"]).Count())
{
    Console.Error.WriteLine(
        $"Usage: Crowd [--backend URL on this machine] [--players 1 to {MostPlayers}] [--minutes 10] [--sit yes|no] [--greedy yes|no|stranger|guests] [--school yes|no]");
    Console.Error.WriteLine("For a town that is a year old: --make home|group --old FOLDER makes one; --old FOLDER alone lets those who live there play.");
    return 2;
}

using var end = new CancellationTokenSource();
Console.CancelKeyPress += (_, interrupt) =>
{
    // Keeps the process alive, so that the results are still printed after the stroll has ended.
    interrupt.Cancel = true;
    end.Cancel();
};

try
{
    // Uri puts a slash behind a bare host, and the paths of the calls begin with one.
    var address = backend.AbsoluteUri.TrimEnd('/');
    var isBesideGuests = given.GetValueOrDefault("--greedy") == "guests";
    var isAtSchool = isBesideGuests || given.GetValueOrDefault("--school") == "yes";
    var arrivals = new Delays();
    Resident[] residents;
    if (given.TryGetValue("--old", out var folder))
    {
        var firstCalls = new Delays();
        residents = await Resident.ComeBack(address, OldTown.PlayersOf(folder).Take(players), isAtSchool, arrivals, firstCalls);
        Console.WriteLine($"First calls: {firstCalls}");
    }
    else
    {
        residents = await Resident.SignUpMany(address, players, isAtSchool, arrivals);
    }

    // An old town may have fewer players than were asked for: one made with home has 1, even if 23
    // were wanted. SignIn divides by this number.
    players = residents.Length;
    Console.WriteLine($"{players} players have signed in: {arrivals}");
    if (isBesideGuests)
    {
        var guests = await GreedyGuests.Come(address, [.. residents.Select(resident => resident.LoginName)]);
        // Not awaited, so the guests go on asking during all that follows, until the token ends.
        _ = guests.Ask(end.Token);
        await Task.Delay(TimeSpan.FromSeconds(10));
        var starts = new Delays();
        await Task.WhenAll(residents.Select(resident => resident.Start(starts)));
        Console.WriteLine($"All have started their games anew beside {GreedyGuests.Number} greedy guests: {starts}");
    }

    await using var gathering = new Gathering();
    await gathering.Enter(residents);
    Console.WriteLine($"{players} players stroll through the plaza for {minutes} minutes. Ctrl+C sends them home.");
    // The minutes count from here, so signing up and entering the plaza take nothing from them.
    end.CancelAfter(TimeSpan.FromMinutes(minutes));
    // Residents have the numbers from 0 to players - 1, so this number gives the greedy one a
    // machine of his own.
    var greedy = given.GetValueOrDefault("--greedy") == "yes" ? new Greedy(await Resident.SignUp(address, players, isAtSchool)) : null;
    var stranger = given.GetValueOrDefault("--greedy") == "stranger" ? new Stranger(address, [.. residents.Select(resident => resident.LoginName)]) : null;
    var signIns = new Delays();
    await Task.WhenAll(
        gathering.Stroll(end.Token, sit: given.GetValueOrDefault("--sit") != "no"),
        greedy?.Ask(end.Token) ?? stranger?.Ask(end.Token) ?? Task.CompletedTask,
        SignIn());
    Console.WriteLine($"Lines heard: {gathering.Lines}");
    Console.WriteLine($"Calls: {gathering.Calls}");
    Console.WriteLine($"Passwords: {signIns}");
    if ((greedy?.Answers ?? stranger?.Answers) is { } answers)
        Console.WriteLine($"Answers to the greedy one: {answers}");

    async Task SignIn()
    {
        for (var turn = 0; !end.IsCancellationRequested; turn++)
        {
            // Goes round the residents, about one a second: with 23 players, turn 25 is resident
            // 2.
            await residents[turn % players].SignIn(signIns);
            await Task.Delay(TimeSpan.FromSeconds(1));
        }
    }

    return 0;
}
catch (HttpRequestException e)
{
    Console.Error.WriteLine($"No backend answers at {backend}: {e.Message}");
    return 1;
}
