/*
 * Holds ordered failures until a matching request uses them up, and records unexpected problems in
 * a separate queue. Order and Next share one list, so both lock it.
 */
using System.Collections.Concurrent;

namespace LocalBackend.Http;

/// <summary>The failures that a test has ordered, and those that nobody ordered.</summary>
internal sealed class Faults
{
    private readonly List<(string PathPart, int Status)> _ordered = [];

    public ConcurrentQueue<string> Unexpected { get; } = [];

    public void Order(string pathPart, int status)
    {
        lock (_ordered)
            _ordered.Add((pathPart, status));
    }

    public Reply? Next(string path)
    {
        lock (_ordered)
        {
            // The earliest matching order wins and is removed, so ordering a failure twice makes
            // two requests fail.
            var index = _ordered.FindIndex(fault => path.Contains(fault.PathPart, StringComparison.OrdinalIgnoreCase));
            if (index < 0)
                return null;

            var status = _ordered[index].Status;
            _ordered.RemoveAt(index);
            return new Refusal(status, "ordered").Reply;
        }
    }

    public void Report(string where, Exception problem)
    {
        Unexpected.Enqueue($"{where}: {problem}");
        Console.Error.WriteLine($"{where}: {problem}");
    }
}
