/*
 * Keeps a fixed number of requests under way by running that many loops side by side. A loop waits
 * for its answer before it asks again, so no more than atOnce requests are open. Cancelling the
 * token ends the loops between two requests and aborts none.
 */
using Newtonsoft.Json.Linq;

namespace Crowd;

/// <summary>A player who asks without a pause, and for many things at once, for what costs the backend most.</summary>
public sealed class Greedy(Resident resident, int atOnce = 16)
{
    /// <summary>
    /// The sentence has 32 characters with its last space, so 150 of them make 4,800.
    /// </summary>
    private static readonly string LongText = string.Concat(Enumerable.Repeat("Who is a nice otter in the sea? ", 150));

    public int Answers { get; private set; }

    public Task Ask(CancellationToken end) => Task.WhenAll(Enumerable.Range(0, atOnce).Select(_ => Repeat(end)));

    private async Task Repeat(CancellationToken end)
    {
        var client = resident.Client;
        while (!end.IsCancellationRequested)
        {
            // Next(4) gives 0 to 3, so the last arm stands for 3.
            await (Random.Shared.Next(4) switch
            {
                0 => Query("edgeugc", "query GetTopUGCs", new { contentType = "Movies", pageSize = 100, timeScope = "ALL_TIME" }),
                1 => Query("edgeugc", "query GetRecentUGCs", new { contentType = "ArtBooks", pageSize = 100 }),
                2 => Query("edgehighscores", "query GetHighScores", new { contentType = "fame", culture = "en-GB", timeScope = "ALL_TIME", pageSize = 100, pageIndex = 1 }),
                _ => Query("edgeugc", "query PreCheckText", new { text = LongText }),
            });
            Answers++;
        }

        Task Query(string service, string query, object variables) =>
            client.Ask(service, query, JObject.FromObject(variables));
    }
}
