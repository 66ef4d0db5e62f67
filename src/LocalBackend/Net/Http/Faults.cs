using System.Collections.Concurrent;

namespace LocalBackend.Net;

/// <summary>The failures that a test has ordered, and those that nobody ordered.</summary>
internal sealed class Faults
{
    private readonly List<(string PathPart, int Status)> ordered = [];

    public ConcurrentQueue<string> Unexpected { get; } = [];

    public void Order(string pathPart, int status)
    {
        lock (ordered)
            ordered.Add((pathPart, status));
    }

    public Reply? Next(string path)
    {
        lock (ordered)
        {
            var index = ordered.FindIndex(fault => path.Contains(fault.PathPart, StringComparison.OrdinalIgnoreCase));
            if (index < 0)
                return null;

            var status = ordered[index].Status;
            ordered.RemoveAt(index);
            return new Refusal(status, "ordered").Reply;
        }
    }

    public void Report(string where, Exception problem)
    {
        Unexpected.Enqueue($"{where}: {problem}");
        Console.Error.WriteLine($"{where}: {problem}");
    }
}
