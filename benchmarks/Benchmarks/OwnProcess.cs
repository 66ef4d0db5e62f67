using System.Diagnostics;
using System.Text.RegularExpressions;

namespace Benchmarks;

/// <summary>One of the project's programs beside the one that is measured, so that neither its time nor its memory counts.</summary>
internal sealed class OwnProcess : IDisposable
{
    private static readonly TimeSpan LongestStart = TimeSpan.FromMinutes(2);

    private readonly Process process;
    private bool isOver;
    private readonly TaskCompletionSource<string> ready = new(TaskCreationOptions.RunContinuationsAsynchronously);

    /// <param name="name">A program that lies beside this one.</param>
    /// <param name="isReady">Finds, in what the program says, that it has begun; its first group is what <see cref="Ready"/> gives.</param>
    /// <param name="arguments">For the program.</param>
    public OwnProcess(string name, Regex isReady, params string[] arguments)
    {
        process = Process.Start(new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, name), arguments) { RedirectStandardOutput = true })!;
        process.EnableRaisingEvents = true;
        process.Exited += (_, _) => ready.TrySetException(new InvalidOperationException($"{name} has ended by itself."));
        process.OutputDataReceived += (_, line) =>
        {
            if (line.Data is { } said && isReady.Match(said) is { Success: true } match)
                ready.TrySetResult(match.Groups[1].Value);
        };
        process.BeginOutputReadLine();
    }

    public Task<string> Ready => ready.Task.WaitAsync(LongestStart);

    public void Dispose()
    {
        if (isOver)
            return;

        isOver = true;
        process.Kill();
        process.WaitForExit();
        process.Dispose();
    }
}
