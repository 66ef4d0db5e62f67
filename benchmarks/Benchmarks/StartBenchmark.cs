/*
 * Measures how long the real program takes from its start until it reports that it is ready. Start
 * launches it as a process of its own and reads the seconds from its output; Run does so once with
 * an empty data folder and then seven times with the folder that run has left behind.
 * ReturnBenchmark uses Start as well, with a folder of its own.
 */
using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Benchmarks;

/// <summary>Starts the real program, with its own backend, until the player can begin; under a virtual screen where there is no other.</summary>
internal static partial class StartBenchmark
{
    private const double Wanted = 3.0;
    private const int Rounds = 7;

    /// <summary>
    /// True on Linux when neither variable is set or both are empty; Start then wraps the command
    /// in xvfb-run.
    /// </summary>
    private static bool NeedsScreen =>
        OperatingSystem.IsLinux() && Array.TrueForAll(["DISPLAY", "WAYLAND_DISPLAY"], name => string.IsNullOrEmpty(Environment.GetEnvironmentVariable(name)));

    public static void Run()
    {
        var data = Directory.CreateTempSubdirectory("start-").FullName;
        try
        {
            if (Start(data) is not { } first)
            {
                Console.WriteLine("start: the program does not get ready on this machine");
                return;
            }

            // A start that failed gives null, and null sorts before all numbers. The median is the
            // fourth of seven, so it is null once four starts have failed, and then counts as
            // endlessly long.
            var later = Enumerable.Range(0, Rounds).Select(_ => Start(data)).Order().ElementAt(Rounds / 2);
            // The slower of the two figures is judged: 2.5 s at first and 3.2 s later would miss
            // the 3 s.
            Console.WriteLine(
                $"start: {first:0.00} s at the first time, {later:0.00} s later {Target.AtMost(Wanted, Math.Max(first, later ?? double.PositiveInfinity))}");
        }
        finally
        {
            Directory.Delete(data, recursive: true);
        }
    }

    /// <summary>Gives the seconds, or null where the program ended before it was ready; it has then said why.</summary>
    public static double? Start(string data)
    {
        // The first entry is the program to start and the rest are its arguments, which is why the
        // wrapper can simply be put in front.
        string[] command = [Path.Combine(AppContext.BaseDirectory, "Vyx2.Desktop"), "--data", data, "--log", "--until-ready", Path.Combine(data, "ready.png")];
        if (NeedsScreen)
            command = ["xvfb-run", "-a", "-s", "-screen 0 1280x720x24", .. command];
        using var program = Process.Start(new ProcessStartInfo(command[0], command[1..]) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        // Errors are read in the background while the output is read to its end. Read one after
        // the other, a full error pipe could block the program and this method with it.
        var complaints = program.StandardError.ReadToEndAsync();
        var said = program.StandardOutput.ReadToEnd();
        program.WaitForExit();
        if (ReadyLine().Match(said) is { Success: true } ready)
            return double.Parse(ready.Groups[1].Value, CultureInfo.InvariantCulture);

        Console.Error.WriteLine(complaints.Result);
        return null;
    }

    /// <summary>
    /// The number is written with a point, so it is parsed without regard to the machine's culture.
    /// </summary>
    [GeneratedRegex(@"Ready after ([\d.]+) s")]
    private static partial Regex ReadyLine();
}
