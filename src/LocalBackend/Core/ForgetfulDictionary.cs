namespace LocalBackend.Core;

/// <summary>
/// Remembers something about many for as long as it counts. It looks for what is over only when it has doubled, so that somebody who comes under ever new
/// names doesn't keep it busy.
/// </summary>
/// <param name="least">Number of values up to which it forgets none.</param>
/// <param name="isOver">Whether a value no longer counts.</param>
internal sealed class ForgetfulDictionary<TKey, TValue>(int least, Predicate<TValue> isOver)
    where TKey : notnull
{
    private readonly Dictionary<TKey, TValue> values = [];
    private int doubled;

    public TValue GetOrAdd(TKey key, Func<TValue> create)
    {
        if (values.TryGetValue(key, out var known))
            return known;

        if (values.Count >= Math.Max(least, doubled))
        {
            foreach (var (old, value) in values)
            {
                if (isOver(value))
                    values.Remove(old);
            }

            doubled = 2 * values.Count;
        }

        return values[key] = create();
    }
}
