/*
 * Picks benchmarks by name from the command line and runs them. A single name runs in this
 * process; several names, or the groups "all" and "speed", start this same program again for each
 * name, one after the other. The checks are ordered: the town host first, then the rounds option
 * is cut off, then the names are checked, because each check expects that the earlier ones have
 * taken away what is theirs.
 */
using System.Diagnostics;
using System.Globalization;
using Benchmarks;

// One line for each figure. What is named first runs first.
(string Name, Action Run)[] benchmarks =
[
    ("frame", FrameBenchmark.Run),
    ("room", RoomBenchmark.Run),
    ("plaza", PlazaBenchmark.ThroughOpenGl),
    ("plaza-in-memory", PlazaBenchmark.InMemory),
    ("season", SeasonBenchmark.Run),
    ("quiet", QuietBenchmark.Run),
    ("page", PageBenchmark.ThroughOpenGl),
    ("page-in-memory", PageBenchmark.InMemory),
    ("movie", MovieBenchmark.ThroughOpenGl),
    ("movie-in-memory", MovieBenchmark.InMemory),
    ("home", HomeBenchmark.ThroughOpenGl),
    ("home-in-memory", HomeBenchmark.InMemory),
    ("quiz", QuizBenchmark.ThroughOpenGl),
    ("quiz-in-memory", QuizBenchmark.InMemory),
    ("contest", DressUpBenchmark.ThroughOpenGl),
    ("contest-in-memory", DressUpBenchmark.InMemory),
    ("rounds", RoundsBenchmark.Run),
    ("chat", ChatBenchmark.Run),
    ("greedy", GreedyBenchmark.Run),
    ("greedy-in-old-town", GreedyBenchmark.InOldTown),
    ("wardrobe", WardrobeBenchmark.Run),
    ("dressing", DressingBenchmark.Run),
    ("studio", StudioBenchmark.Run),
    ("avatars", AvatarBenchmark.Run),
    ("still", StillBenchmark.Run),
    ("requests", RequestBenchmark.Run),
    ("events", EventBenchmark.Run),
    ("texts", TextBenchmark.Run),
    ("layout", LayoutBenchmark.Run),
    ("start", StartBenchmark.Run),
    ("return", ReturnBenchmark.Run),
    ("return-after-year", ReturnBenchmark.AfterYear),
    ("pictures", PictureBenchmark.Run),
    ("screens", ScreenBenchmark.Run),
    ("lists", ListBenchmark.Run),
    ("widgets", WidgetBenchmark.Run),
];

// The rows of the table that says how fast the game has to be.
string[] speed =
    ["plaza", "plaza-in-memory", "season", "quiet", "page", "page-in-memory", "movie", "movie-in-memory", "home", "home-in-memory", "quiz", "quiz-in-memory", "contest", "contest-in-memory", "still", "screens", "lists", "texts", "start", "return", "return-after-year", "wardrobe", "dressing", "studio", "avatars", "rounds"];

// The program also serves as the host of a town. This has to come before the check of names, which
// would turn the host's arguments down.
if (args is [TownHost.Name, var folder])
{
    TownHost.Run(folder);
    return 0;
}

// Thirty rounds take fifteen minutes; fewer show most of what grows.
string[] options = [];
// Recognised at the end of the line alone. "rounds season --rounds 5" leaves the names "rounds"
// and "season", and keeps "--rounds 5" to be handed on to the child processes, which do not share
// the static property set here.
if (args is [.., "--rounds", var count])
{
    RoundsBenchmark.Rounds = int.Parse(count, CultureInfo.InvariantCulture);
    (args, options) = (args[..^2], args[^2..]);
}

var names = benchmarks.Select(benchmark => benchmark.Name).ToArray();
// No name at all, or one unknown name among good ones, prints the usage and ends with 2 before
// anything is measured.
if (args.Length == 0 || args.Except(names).Any(name => name is not ("all" or "speed")))
{
    Console.Error.WriteLine($"Usage: dotnet run -c Release --project benchmarks/Benchmarks -- speed|all|{string.Join('|', names)} [--rounds 30]");
    return 2;
}

// This is also where every child process ends up, so it must return before the loop below, or a
// child would start children of its own. "all" and "speed" are not in names and pass on to the
// loop.
if (args is [var single] && names.Contains(single))
{
    benchmarks.First(benchmark => benchmark.Name == single).Run();
    return 0;
}

// Said once by the parent, since a run of a single name has returned above.
if (!NativeCode.IsThere)
    Console.WriteLine("This build has no native code: what is started or opened for the first time takes longer than for players. Build with -c Release -p:CompilesAhead=true.");

// Each gets a process of its own, so that none is measured with what another has left behind.
foreach (var name in args.SelectMany(name => name == "all" ? names : name == "speed" ? speed : [name]))
{
    // Waiting before the next start keeps two benchmarks from running side by side and disturbing
    // each other's figures.
    using var process = Process.Start(Environment.ProcessPath!, [name, .. options]);
    process.WaitForExit();
}

return 0;
