using System.Globalization;
using LocalBackend;

namespace Benchmarks;

/// <summary>The backend of a <see cref="Town"/>, in a process of its own. It opens with the first line that it reads. Each line moves its clock to the next "12-31 23:30", or to nowhere.</summary>
internal static class TownHost
{
    public const string Name = "town-host";

    public static void Run(string folder)
    {
        var backend = Task.Run(() => LocalBackendServer.StartAsync(new() { DataFolder = folder, Settings = BackendSettings.ForPlayers })).GetAwaiter().GetResult();
        while (Console.ReadLine() is { } time)
        {
            if (time.Length > 0)
                backend.Control.AdvanceClock(Next(time, backend.Control.Now) - backend.Control.Now);
            Console.WriteLine($"The town listens at {backend.Address}");
        }
    }

    private static DateTimeOffset Next(string time, DateTimeOffset now)
    {
        var next = DateTimeOffset.ParseExact($"{now.Year}-{time}", "yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal);
        return next < now ? next.AddYears(1) : next;
    }
}
