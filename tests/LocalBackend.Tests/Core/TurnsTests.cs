/*
 * Checks in which order Turns gives out its places to people at several addresses, using a single
 * place and a fake clock. Use charges somebody with a given time by moving the clock while the
 * turn is held; Serve then queues a whole crowd and records who is served first. Time moves only
 * when a test advances it, so no result depends on the speed of the machine.
 */
using LocalBackend.Core;
using Microsoft.Extensions.Time.Testing;

namespace LocalBackend.Tests.Core;

public sealed class TurnsTests
{
    private readonly FakeTimeProvider time = new();
    private readonly Turns turns;

    public TurnsTests() => turns = new Turns(places: 1, pause: TimeSpan.FromSeconds(0.1), time);

    [Fact]
    public async Task Nobody_waits_for_all_whom_somebody_else_has_sent()
    {
        await Use("greedy", "guest 0", seconds: 1);

        // The guests ask first, but their address has already used 1 s. The 20 children need only
        // 20 × 10 ms = 0.2 s, so the school stays below that to its last turn.
        var served = await Serve([.. Enumerable.Range(0, 50).Select(guest => ("greedy", $"guest {guest}")), .. Children(20)]);

        Assert.All(served[..20], who => Assert.StartsWith("school", who));
    }

    [Fact]
    public async Task A_school_that_starts_need_not_share_its_time_equally_with_single_ones_elsewhere()
    {
        string[] greedy = ["greedy 1", "greedy 2", "greedy 3"];
        foreach (var address in greedy)
            await Use(address, "guest", seconds: 1);

        // 90 turns of 10 ms make 0.9 s, still less than the 1 s that each greedy address has used.
        var served = await Serve([.. greedy.SelectMany(address => Enumerable.Repeat((address, "guest"), 30)), .. Children(90)]);

        Assert.All(served[..90], who => Assert.StartsWith("school", who));
    }

    [Fact]
    public async Task What_was_long_ago_hardly_counts()
    {
        await Use("school", "child", seconds: 10);
        time.Advance(TimeSpan.FromMinutes(5));
        // Five minutes on, the school's 10 s must weigh less than this fresh 0.1 s, although
        // greedy asks first below.
        await Use("greedy", "guest", seconds: 0.1);

        Assert.StartsWith("school", (await Serve([("greedy", "guest"), .. Children(1)]))[0]);
    }

    [Fact]
    public async Task Behind_one_address_people_take_turns_and_those_without_a_name_share_theirs()
    {
        var served = await Serve([.. Enumerable.Repeat(("school", "greedy"), 20), .. Enumerable.Repeat(("school", ""), 20), .. Children(2)]);

        Assert.Equal(["school ", "school child 0", "school child 1", "school greedy"], served[..4].Order(StringComparer.Ordinal));
    }

    [Fact]
    public async Task Who_has_taken_much_time_makes_pauses_and_leaves_the_place_to_others()
    {
        await Use("school", "", seconds: 4);
        await Use("school", "greedy", seconds: 4);

        var next = turns.Take("school", "greedy");
        await Use("school", "anna", seconds: 0);
        // The nameless have used 4 s as well, yet need no pause: the clock stands still here, so
        // waiting for one would never end.
        await Use("school", "", seconds: 0);
        Assert.False(next.IsCompleted);

        time.Advance(TimeSpan.FromSeconds(0.1));
        (await next).Dispose();
    }

    private static IEnumerable<(string Address, string Name)> Children(int number) => Enumerable.Range(0, number).Select(child => ("school", $"child {child}"));

    private async Task Use(string address, string name, double seconds)
    {
        using var turn = await turns.Take(address, name);
        time.Advance(TimeSpan.FromSeconds(seconds));
    }

    /// <summary>Lets them all come while somebody else is served, and returns in which order they have their turns, of 10 ms each.</summary>
    private async Task<List<string>> Serve((string Address, string Name)[] all)
    {
        var served = new List<string>();
        var first = await turns.Take("first");
        // ToList starts each request at once and in the given order, so the crowd is queued before
        // the only place is given back.
        var waiting = all.Select(async who =>
        {
            using var turn = await turns.Take(who.Address, who.Name);
            served.Add($"{who.Address} {who.Name}");
            time.Advance(TimeSpan.FromMilliseconds(10));
        }).ToList();
        first.Dispose();
        await Task.WhenAll(waiting);
        return served;
    }
}
