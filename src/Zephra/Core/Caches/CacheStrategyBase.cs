namespace Zephra.Core;

/// <summary>Decides whether a cached value may be used, and how a new value from the source is stored.</summary>
public abstract class CacheStrategyBase<T, TSelf>
    where TSelf : CacheStrategyBase<T, TSelf>
{
    private readonly ICache cache;
    private T? defaultValue;
    private ExpirationMode expiration;
    private TimeSpan timeout;
    private bool isForToday;
    private DateTime? day;
    private Predicate<T>? validate;
    private Func<T?, T, T> update = static (_, newValue) => newValue;

    private protected CacheStrategyBase(ICache cache) => this.cache = cache;

    public TSelf WithExpiration(ExpirationMode expirationMode, TimeSpan timeout)
    {
        expiration = expirationMode;
        this.timeout = timeout;
        return (TSelf)this;
    }

    public TSelf WithAbsoluteExpiration(TimeSpan timeout) => WithExpiration(ExpirationMode.Absolute, timeout);

    public TSelf WithSlidingExpiration(TimeSpan timeout) => WithExpiration(ExpirationMode.Sliding, timeout);

    public TSelf WithNoExpiration() => WithExpiration(ExpirationMode.None, TimeSpan.Zero);

    /// <summary>Fetches the value again when a new game day begins, even if it has not expired; see <see cref="Today"/>.</summary>
    public TSelf ForToday()
    {
        isForToday = true;
        return (TSelf)this;
    }

    /// <summary>Fetches the value again if it fails a test, even if it has not expired.</summary>
    public TSelf WithValidation(Predicate<T> validateFunction)
    {
        validate = validateFunction;
        return (TSelf)this;
    }

    /// <summary>Sets the value that callers get if the source has none.</summary>
    public TSelf WithDefaultValue(T value)
    {
        defaultValue = value;
        return (TSelf)this;
    }

    /// <summary>Merges a new value with the old one, which has expired or failed the test.</summary>
    public TSelf WithUpdateFunction(Func<T?, T, T> updateFunction)
    {
        update = updateFunction;
        return (TSelf)this;
    }

    private protected bool TryGetFresh(string key, string region, out CachedItem? stale, out T? value)
    {
        // The day on which the value is requested counts, because the answer may come after midnight.
        day = isForToday ? Today.Date : null;
        value = default;
        stale = cache.GetItem(key, region);
        if (stale is null)
            return false;

        if (stale.IsExpired)
        {
            cache.RemoveItem(key, region);
            return false;
        }

        value = stale.GetValue<T>();
        if (validate is not null && !validate(value!))
            return false;

        stale.LastAccessedUtc = App.Clock.UtcNow;
        return true;
    }

    /// <summary>Stores a new value. Null is not stored, so that the next caller asks the source again.</summary>
    private protected T? Store(string key, string region, CachedItem? stale, T newValue)
    {
        if (newValue is not null && stale is not null)
            newValue = update(stale.GetValue<T>(), newValue);
        if (newValue is null)
            return defaultValue;

        cache.SetItem(new CachedItem(key, region, newValue, expiration, timeout) { Day = day });
        return newValue;
    }
}
