using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Benchmarks;

/// <summary>Starts the real program, with its own backend, until the player can begin. It needs a screen.</summary>
internal static partial class StartBenchmark
{
    private const double Wanted = 3.0;
    private const int Rounds = 7;

    public static void Run()
    {
        var data = Directory.CreateTempSubdirectory("start-").FullName;
        try
        {
            var first = Start(data);
            var later = Enumerable.Range(0, Rounds).Select(_ => Start(data)).Order().ElementAt(Rounds / 2);
            Console.WriteLine(
                $"start: {first:0.00} s at the first time, {later:0.00} s later (at most {Wanted}: {(Math.Max(first, later) <= Wanted ? "reached" : "MISSED")})");
        }
        finally
        {
            Directory.Delete(data, recursive: true);
        }
    }

    private static double Start(string data)
    {
        using var program = Process.Start(new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Vyx2.Desktop"))
        {
            ArgumentList = { "--data", data, "--log", "--until-ready", Path.Combine(data, "ready.png") },
            RedirectStandardOutput = true,
        })!;
        var said = program.StandardOutput.ReadToEnd();
        program.WaitForExit();
        return ReadyLine().Match(said) is { Success: true } ready
            ? double.Parse(ready.Groups[1].Value, CultureInfo.InvariantCulture)
            : throw new InvalidOperationException("The program did not get ready:\n" + said);
    }

    [GeneratedRegex(@"Ready after ([\d.]+) s")]
    private static partial Regex ReadyLine();
}
