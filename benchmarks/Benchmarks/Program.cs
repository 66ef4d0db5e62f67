using Benchmarks;
using Vyx2.Startup;

// One line for each figure. What is named first runs first; "all" runs everything.
(string Name, Action Run)[] benchmarks =
[
    ("frame", FrameBenchmark.Run),
    ("room", RoomBenchmark.Run),
    ("plaza", PlazaBenchmark.Run),
    ("chat", ChatBenchmark.Run),
    ("wardrobe", WardrobeBenchmark.Run),
    ("dressing", DressingBenchmark.Run),
    ("avatars", AvatarBenchmark.Run),
    ("still", StillBenchmark.Run),
    ("requests", RequestBenchmark.Run),
    ("events", EventBenchmark.Run),
    ("texts", TextBenchmark.Run),
    ("layout", LayoutBenchmark.Run),
    ("start", StartBenchmark.Run),
    ("pictures", PictureBenchmark.Run),
    ("screens", ScreenBenchmark.Run),
    ("lists", ListBenchmark.Run),
    ("widgets", WidgetBenchmark.Run),
];

var names = benchmarks.Select(benchmark => benchmark.Name).ToArray();
if (args.Length == 0 || args.Except(names).Any(name => name != "all"))
{
    Console.Error.WriteLine($"Usage: dotnet run -c Release --project benchmarks/Benchmarks -- {string.Join('|', names)}|all");
    return 2;
}

// A player has to look about for longer than this takes.
Preloader.CompileAhead().Wait();
foreach (var name in args.Contains("all") ? names : args)
    benchmarks.First(benchmark => benchmark.Name == name).Run();
return 0;
