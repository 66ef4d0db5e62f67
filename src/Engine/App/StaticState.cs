/*
 * Keeps static values that can all be set back together. Each StaticState adds itself to one
 * shared list when constructed, and ResetAll walks that list under the same lock that guards
 * adding.
 */
namespace Engine;

/// <summary>A static value that returns to its initial value when a new runtime starts.</summary>
public sealed class StaticState<T> : IStaticState
{
    private readonly Func<T> create;
    private Lazy<T> value;

    public StaticState(Func<T> create)
    {
        this.create = create;
        value = new Lazy<T>(create);
        StaticStates.Add(this);
    }

    public T Value
    {
        get => value.Value;
        set => this.value = new Lazy<T>(value);
    }

    /// <summary>
    /// The factory runs at the next read of Value, so none runs inside ResetAll's lock.
    /// </summary>
    void IStaticState.Reset() => value = new Lazy<T>(create);
}

internal interface IStaticState
{
    void Reset();
}

internal static class StaticStates
{
    private static readonly List<IStaticState> All = [];

    public static void Add(IStaticState state)
    {
        lock (All)
            All.Add(state);
    }

    public static void ResetAll()
    {
        lock (All)
        {
            foreach (var state in All)
                state.Reset();
        }
    }
}
