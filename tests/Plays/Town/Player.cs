using System.Collections.Concurrent;
using System.Diagnostics;
using System.Runtime.CompilerServices;
using Engine;
using Engine.Testing;
using Vyx2.Quests;
using Xunit.Sdk;
using Zephra.Account;
using Zephra.Core;

namespace Plays;

/// <summary>A person at a machine of his own. Each step waits until it can be done, and fails with a picture when it never can.</summary>
public sealed partial class Player
{
    private static readonly TimeSpan UsualPatience = TimeSpan.FromSeconds(25);

    /// <summary>After which no load of the machine explains any more that a program does not answer.</summary>
    private static readonly TimeSpan LongestSilence = 4 * UsualPatience;

    private readonly Town town;
    private readonly string folder;
    private readonly ConcurrentQueue<(bool IsError, string Text)> log = new();
    private readonly List<string> expectedErrors = [];
    private readonly StrongBox<double> clock = new();
    private (int Width, int Height) window;
    private (Machine Machine, BlockingCollection<Action> Errands, Task End)? game;
    private Func<TimeSpan>? delay;
    private Estate? estate;

    internal Player(Town town, string name, string folder, (int, int) window)
    {
        this.town = town;
        Name = name;
        this.folder = folder;
        this.window = window;
    }

    public string Name { get; }

    /// <summary>If he was cast as one.</summary>
    public Kind? Kind { get; internal set; }

    /// <summary>The first game of a machine compiles much while it starts, and all machines begin together.</summary>
    private TimeSpan Patience => game?.Machine.IsNew == true ? 2 * UsualPatience : UsualPatience;

    public (int Width, int Height) Window => window;

    public string ProfileId => Ask(() => DataModels.Get<UserSession>().Profile?.Id) ?? throw Failure("is not signed in");

    public IReadOnlyList<string> OpenedPages => Ask(() => ((HeadlessPlatform)App.Platform).OpenedUrls.ToArray());

    /// <summary>All that his program has written, in all its runs.</summary>
    public IEnumerable<string> Log => log.Select(entry => entry.Text);

    /// <summary>How far his running program is behind the pace of the town.</summary>
    internal TimeSpan Delay => delay?.Invoke() ?? TimeSpan.Zero;

    /// <summary>How long he has played, by the clock of his program.</summary>
    internal TimeSpan TimePlayed => TimeSpan.FromSeconds(clock.Value);

    internal IEnumerable<string> UnexpectedErrors =>
        log.Where(entry => entry.IsError && IsUnexpected(entry.Text)).Select(entry => $"{Name}: {entry.Text}").Distinct();

    public Player StartsTheGame()
    {
        var (machine, errands) = (Machine.Take(), new BlockingCollection<Action>());
        var (data, backend, isGreeted, isDeveloper, pace, time, (width, height)) = (folder, town.Address, town.GreetsPlayers, town.IsForDevelopment, town.Pace, clock, window);
        var (begun, former) = (Stopwatch.GetTimestamp(), clock.Value);
        pagesRead = 0;
        delay = () => Stopwatch.GetElapsedTime(begun) - TimeSpan.FromSeconds((clock.Value - former) / pace);
        var run = machine.Adopt<Action<BlockingCollection<Action>, Action<bool, string>>>((queue, report) => Game.Run(data, backend, isGreeted, isDeveloper, width, height, pace, time, queue, report));
        game = (machine, errands, Task.Factory.StartNew(
            () => run(errands, (isError, text) => log.Enqueue((isError, text))), default, TaskCreationOptions.LongRunning, TaskScheduler.Default));
        if (town.IsRunning && estate?.FindLoss() is { } loss)
            log.Enqueue((true, Witness.Mark + loss));
        return this;
    }

    public Player ClosesTheGame()
    {
        var profileId = game is { End.IsCompleted: false } ? Ask(() => Managers.Initialized ? DataModels.Get<UserSession>().Profile?.Id : null) : null;
        EndsTheGame();
        estate = profileId is not null && town.IsRunning ? new Estate(town, profileId) : null;
        return this;
    }

    /// <summary>As if the power had failed: what his program writes down while it closes is not there afterwards.</summary>
    public Player IsKilled()
    {
        var (data, remains) = (Path.Combine(folder, "data"), Path.Combine(folder, "remains"));
        Ask(() => CopyFolder(data, remains));
        ClosesTheGame();
        Directory.Delete(data, recursive: true);
        Directory.Move(remains, data);
        return this;
    }

    /// <summary>Without a look at what he leaves.</summary>
    internal Player EndsTheGame()
    {
        if (game is not var (machine, errands, end))
            return this;

        (game, delay) = (null, null);
        errands.CompleteAdding();
        if (!end.Wait(LongestSilence))
            throw new XunitException($"The game of {Name} does not end.");

        machine.GiveBack();
        return this;
    }

    public Player Restarts() => ClosesTheGame().StartsTheGame();

    /// <summary>Errors in his log that hold one of these texts do not fail the test.</summary>
    public Player ExpectsErrors(params string[] texts)
    {
        expectedErrors.AddRange(texts);
        return this;
    }

    /// <summary>By the clock of his program, which goes more slowly on a machine that has too much to do.</summary>
    public Player Waits(double seconds)
    {
        var end = clock.Value + seconds;
        return Until(() => Ask(static () => true) && clock.Value >= end ? null : "waits in vain for time to pass");
    }

    /// <summary>Asks inside his program, between two frames. Only types of the base library go in and out.</summary>
    public T Ask<T>(Func<T> question)
    {
        var (machine, errands, end) = game ?? throw new XunitException($"{Name} is not playing.");
        var answer = new Task<T>(machine.Adopt(question));
        errands.Add(() => answer.RunSynchronously(TaskScheduler.Default));

        // Unlike tasks, handles don't keep the processor busy while they wait.
        return WaitHandle.WaitAny([((IAsyncResult)answer).AsyncWaitHandle, ((IAsyncResult)end).AsyncWaitHandle], LongestSilence) switch
        {
            0 => answer.GetAwaiter().GetResult(),
            1 => throw new XunitException($"The game of {Name} has ended. {end.Exception}"),
            _ => throw new XunitException($"The game of {Name} is frozen."),
        };
    }

    /// <summary>Does inside his program what no person could, to arrange a scene. What follows from it answers him like a click.</summary>
    public Player Does(Func<Task> work)
    {
        var running = FeedNext(Refusals.ComesAClick).Ask(work);
        Until(() => running.IsCompleted ? null : "waits in vain for work in his program");
        running.GetAwaiter().GetResult();
        return this;
    }

    /// <summary>Any answer tells his program what time it is in the town.</summary>
    public Player LearnsTheTime() => Does(() => new GetAllQuestsRequest().Send(default));

    /// <summary>The answer of work that <see cref="Ask"/> has begun in his program.</summary>
    public T WaitsFor<T>(Task<T> running)
    {
        Until(() => running.IsCompleted ? null : "waits in vain for an answer in his program");
        return running.GetAwaiter().GetResult();
    }

    /// <summary>Waits until something is true inside his program.</summary>
    public Player Finds(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "") =>
        Until(() => Ask(condition) ? null : $"never finds {what}");

    /// <summary>Repeats an attempt until it has no complaint. His patience goes by the clock of his program.</summary>
    public Player Until(Func<string?> attempt)
    {
        var end = clock.Value + Patience.TotalSeconds * town.Pace;
        while (attempt() is { } complaint)
        {
            if (clock.Value > end)
                throw Failure(complaint);
            Thread.Sleep(30);
        }

        return this;
    }

    private static int CopyFolder(string from, string to)
    {
        // What is only just being written has no name of its own yet, and no program reads it later.
        var files = Directory.GetFiles(from, "*", SearchOption.AllDirectories).Where(file => !file.Contains(".new")).ToList();
        foreach (var file in files)
        {
            var copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy, overwrite: true);
        }

        return files.Count;
    }

    private bool IsUnexpected(string error) => (town.IsWell || !ScreenTruths.IsExcusedByFailures(error)) && !expectedErrors.Any(error.Contains);

    private XunitException Failure(string complaint) => new($"""
        {Name}{(Kind is null ? "" : $" ({Kind})")} {complaint}, after clicks on {string.Join(", ", clicks)}.
        Picture: {Picture($"failed-{Name}-{DateTime.Now:HHmmss-fff}")}
        On the screen: {string.Join(", ", Ask(() => Aim.Overview()))}
        {string.Join('\n', UnexpectedErrors.Take(5))}
        """);
}
