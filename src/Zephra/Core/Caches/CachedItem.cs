/*
 * Holds one cached value together with its region, key and expiry rule. The shorter constructors
 * all lead to the longest, which checks its arguments before it sets the value. Afterwards only
 * LastAccessedUtc can change, and the code that reads an item must set it, because neither
 * GetValue nor IsExpired does.
 */
namespace Zephra.Core;

public sealed class CachedItem
{
    private static readonly TimeSpan LongestTimeout = TimeSpan.FromDays(365);

    public CachedItem(string key, object? value)
        : this(key, "", value)
    {
    }

    public CachedItem(string key, string region, object? value)
        : this(key, region, value, null, null, null)
    {
    }

    public CachedItem(string key, string region, object? value, ExpirationMode expiration, TimeSpan timeout)
        : this(key, region, value, expiration, timeout, null)
    {
    }

    public CachedItem(string key, string region, object? value, ExpirationMode? expiration, TimeSpan? timeout, DateTime? created)
    {
        if (string.IsNullOrWhiteSpace(key))
            throw new ArgumentException("Value must not be empty.", nameof(key));

        ExpirationMode = expiration ?? ExpirationMode.None;
        // Mode None drops any timeout that was passed, so neither range check below can fail for
        // it.
        ExpirationTimeout = ExpirationMode == ExpirationMode.None ? TimeSpan.Zero : timeout ?? TimeSpan.Zero;
        if (ExpirationTimeout > LongestTimeout)
            throw new ArgumentOutOfRangeException(nameof(timeout), "Expiration timeout must be between 00:00:00 and 365:00:00:00.");
        // Sliding or Absolute without a timeout became zero above and is refused here.
        if (ExpirationMode != ExpirationMode.None && ExpirationTimeout <= TimeSpan.Zero)
            throw new ArgumentOutOfRangeException(nameof(timeout), "Expiration timeout must be greater than zero if expiration mode is defined.");
        if (created is { Kind: not DateTimeKind.Utc })
            throw new ArgumentException($"Created date kind must be {DateTimeKind.Utc}.", nameof(created));

        Key = key;
        Region = region;
        Value = value;
        CreatedUtc = created ?? App.Clock.UtcNow;
        // A new item counts as accessed when it is created, so a sliding timeout starts there.
        LastAccessedUtc = CreatedUtc;
    }

    public string Key { get; }

    public string Region { get; }

    public object? Value { get; }

    public ExpirationMode ExpirationMode { get; }

    public TimeSpan ExpirationTimeout { get; }

    public DateTime CreatedUtc { get; }

    public DateTime LastAccessedUtc { get; set; }

    /// <summary>The only day on which the value is valid; null if the day does not matter.</summary>
    public DateTime? Day { get; init; }

    /// <summary>The clock that decides about the expiration; null for the machine's own clock.</summary>
    public ITimeService? TimeService { get; init; }

    public bool IsExpired
    {
        get
        {
            // The day is checked before the mode, so even an item with mode None expires when the
            // day changes.
            if (Day is { } day && day != Today.Date)
                return true;

            var now = TimeService?.GetSystemTime() ?? App.Clock.UtcNow;
            // The comparison is strict: an absolute timeout of 10 minutes from 12:00 still holds
            // at exactly 12:10.
            return ExpirationMode switch
            {
                ExpirationMode.Sliding => LastAccessedUtc + ExpirationTimeout < now,
                ExpirationMode.Absolute => CreatedUtc + ExpirationTimeout < now,
                _ => false,
            };
        }
    }

    /// <summary>
    /// Null or a value of another type gives the default instead of an exception, so
    /// GetValue&lt;int&gt; on a text returns 0.
    /// </summary>
    public T? GetValue<T>() => Value is T value ? value : default;
}
