/*
 * Checks ConcurrentCache, both used directly and through strategies that fill it from a source.
 * The cache takes its time from a TimeService, and PassMinutes steps the runtime's loop, so items
 * expire without any waiting. A strategy stores its values under the same key and region that
 * GetValue reads, which lets tests look behind it.
 */
namespace Zephra.Tests;

public sealed class CacheTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly ConcurrentCache cache = new(new TimeService());

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void Reading_keeps_a_sliding_item_fresh_but_not_an_absolute_one()
    {
        cache.SetValue("sliding", 1, "a", ExpirationMode.Sliding, TimeSpan.FromMinutes(10));
        cache.SetValue("absolute", 2, "a", ExpirationMode.Absolute, TimeSpan.FromMinutes(10));
        // Reads after 5, 10 and 15 minutes. Each read starts the ten minutes of the sliding item
        // anew, while the absolute item ends at ten whatever is read.
        for (var i = 0; i < 3; i++)
        {
            PassMinutes(5);
            Assert.Equal(1, cache.GetValue<int>("sliding", "a"));
        }

        Assert.Equal(0, cache.GetValue<int>("absolute", "a"));
        PassMinutes(11);
        // A missing number reads as 0, the default of its type.
        Assert.Equal(0, cache.GetValue<int>("sliding", "a"));
    }

    [Fact]
    public void Regions_are_cleared_one_by_one_and_a_value_is_only_given_as_what_it_is()
    {
        cache.SetValue("x", "of a", "a");
        cache.SetValue("x", "of b", "b");

        cache.ClearRegion("a");

        Assert.Null(cache.GetValue<string>("x", "a"));
        Assert.Equal("of b", cache.GetValue<string>("x", "b"));
        // The key exists but holds a string, so asking for a list gives null and no failed cast.
        Assert.Null(cache.GetValue<List<int>>("x", "b"));
    }

    [Fact]
    public async Task A_source_is_asked_again_until_it_has_something()
    {
        // The null is answered with the default value but not stored, so the second call asks
        // again. "friends" is stored, and "more" is never fetched.
        var answers = new Queue<string?>([null, "friends", "more"]);
        var strategy = cache.FromSource(() => Task.FromResult(answers.Dequeue())).WithDefaultValue("nobody");

        Assert.Equal("nobody", await strategy.GetValueAsync("x", "a"));
        Assert.Equal("friends", await strategy.GetValueAsync("x", "a"));
        Assert.Equal("friends", await strategy.GetValueAsync("x", "a"));
    }

    [Fact]
    public async Task What_arrives_as_its_caller_leaves_is_kept_for_the_next_one()
    {
        using var caller = new CancellationTokenSource();
        var strategy = cache.FromSource(() =>
        {
            // The caller gives up while the source is still at work. He gets the cancellation, yet
            // the finished value goes into the cache.
            caller.Cancel();
            return Task.FromResult("friends");
        });

        await Assert.ThrowsAnyAsync<OperationCanceledException>(() => strategy.GetValueAsync("x", "a", caller.Token));
        Assert.Equal("friends", cache.GetValue<string>("x", "a"));
    }

    [Fact]
    public void A_refused_or_expired_value_is_joined_with_the_new_one()
    {
        var next = 0;
        var strategy = cache.FromSource(() => new List<int> { ++next })
            .WithAbsoluteExpiration(TimeSpan.FromMinutes(1))
            .WithValidation(list => list.Count > 1)
            .WithUpdateFunction((old, added) => [.. old!, .. added]);

        Assert.Equal([1], strategy.GetValue("x", "a"));
        var joined = strategy.GetValue("x", "a");
        Assert.Equal([1, 2], joined);
        Assert.Same(joined, strategy.GetValue("x", "a"));
        PassMinutes(2);
        Assert.Equal([1, 2, 3], strategy.GetValue("x", "a"));
    }

    [Theory]
    [InlineData(" ", ExpirationMode.None, 0, "Value must not be empty.")]
    [InlineData("x", ExpirationMode.Absolute, 366, "Expiration timeout must be between 00:00:00 and 365:00:00:00.")]
    [InlineData("x", ExpirationMode.Sliding, 0, "Expiration timeout must be greater than zero if expiration mode is defined.")]
    public void An_item_that_makes_no_sense_is_refused(string key, ExpirationMode mode, int days, string message)
    {
        // Subclasses of ArgumentException are accepted too. Only the start of the message is
        // compared, because .NET appends the name of the parameter.
        var failure = Assert.ThrowsAny<ArgumentException>(() => new CachedItem(key, "a", 1, mode, TimeSpan.FromDays(days)));
        Assert.StartsWith(message, failure.Message, StringComparison.Ordinal);
    }

    /// <summary>
    /// The loop counts in seconds, so five minutes are a step of 300.
    /// </summary>
    private void PassMinutes(int minutes) => runtime.Loop.Step(minutes * 60);
}
