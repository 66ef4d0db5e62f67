using System.Collections;

namespace Engine;

/// <summary>
/// Runs a sequence of steps over several frames. Each step yields null to wait for the next
/// frame, a task to wait for, or another sequence to run first.
/// </summary>
public sealed class Routine
{
    private readonly CancellationTokenSource stop;
    private bool isOver;

    internal Routine(IEnumerator steps, CancellationToken scope)
    {
        stop = CancellationTokenSource.CreateLinkedTokenSource(scope);
        Completion = Run(steps, stop.Token);
    }

    /// <summary>Completes, never with an error, when the routine has ended or was stopped.</summary>
    public Task Completion { get; }

    public void Stop()
    {
        if (!isOver)
            stop.Cancel();
    }

    private async Task Run(IEnumerator steps, CancellationToken token)
    {
        try
        {
            await Walk(steps, token);
        }
        catch (OperationCanceledException) when (token.IsCancellationRequested)
        {
        }
        catch (Exception e)
        {
            Log.Exception(e, "A routine failed");
        }
        finally
        {
            // Without this, a long-lived object would keep a reference to every routine that it ever ran.
            isOver = true;
            stop.Dispose();
        }
    }

    private static async Task Walk(IEnumerator steps, CancellationToken token)
    {
        while (!token.IsCancellationRequested && steps.MoveNext())
        {
            switch (steps.Current)
            {
                case IEnumerator inner:
                    await Walk(inner, token);
                    break;
                case Task task:
                    await task.WaitAsync(token);
                    break;
                default:
                    await App.Loop.NextFrame(token);
                    break;
            }
        }
    }
}
