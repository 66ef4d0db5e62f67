using System.Diagnostics;
using System.Text.RegularExpressions;

namespace Benchmarks;

/// <summary>One of the project's programs beside the one that is measured, so that neither its time nor its memory counts.</summary>
internal sealed class OwnProcess : IDisposable
{
    private static readonly TimeSpan LongestWait = TimeSpan.FromMinutes(2);

    private readonly Process process;
    private readonly Dictionary<Regex, TaskCompletionSource<string>> awaited;
    private bool isOver;

    /// <param name="name">A program that lies beside this one.</param>
    /// <param name="sentences">What it will say, for <see cref="Says"/>.</param>
    /// <param name="arguments">For the program.</param>
    public OwnProcess(string name, Regex[] sentences, params string[] arguments)
    {
        awaited = sentences.ToDictionary(sentence => sentence, _ => new TaskCompletionSource<string>(TaskCreationOptions.RunContinuationsAsynchronously));
        process = Process.Start(new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, name), arguments) { RedirectStandardInput = true, RedirectStandardOutput = true })!;
        process.EnableRaisingEvents = true;
        process.Exited += (_, _) =>
        {
            foreach (var waiting in awaited.Values)
                waiting.TrySetException(new InvalidOperationException($"{name} has ended by itself."));
        };
        process.OutputDataReceived += (_, line) =>
        {
            foreach (var (sentence, waiting) in awaited)
            {
                if (sentence.Match(line.Data ?? "") is { Success: true } match)
                    waiting.TrySetResult(match.Groups[1].Value);
            }
        };
        process.BeginOutputReadLine();
    }

    /// <returns>What the sentence's first group stands for, once the program has said it.</returns>
    public Task<string> Says(Regex sentence) => awaited[sentence].Task.WaitAsync(LongestWait);

    public void Hear(string line) => process.StandardInput.WriteLine(line);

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
