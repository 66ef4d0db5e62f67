using System.Runtime.CompilerServices;

namespace Vyx2.Creations;

internal delegate ref TValue FieldOf<in TOwner, TValue>(TOwner owner);

/// <summary>The name of a class in streams, and its stored members in their order.</summary>
internal class StoredClass(string name, Type type)
{
    public string Name => name;

    public Type Type => type;

    public List<StoredMember> Members { get; } = [];

    /// <summary>
    /// Creates an object with default values, which members keep if the stream has null or the wrong class for them. If this is null, no constructor
    /// runs, and such a member makes the whole read fail.
    /// </summary>
    public Func<object>? Defaults { get; init; }

    public object Create() => Defaults?.Invoke() ?? RuntimeHelpers.GetUninitializedObject(type);
}

internal sealed class StoredClass<T>(string name) : StoredClass(name, typeof(T))
    where T : class
{
    public StoredClass<T> With<TValue>(string name, FieldOf<T, TValue> field) => With(name, owner => field(owner), (owner, value) => field(owner) = value);

    public StoredClass<T> With<TValue>(string name, Func<T, TValue> get, Action<T, TValue> set, bool isOptional = false)
    {
        Members.Add(new StoredMember(name, typeof(TValue), owner => get((T)owner), (owner, value) => set((T)owner, (TValue)value!), isOptional));
        return this;
    }

    /// <summary>Adds a member that is read from old documents but no longer written.</summary>
    public StoredClass<T> Formerly<TValue>(string name, Action<T, TValue> set)
    {
        Members.Add(new StoredMember(name, typeof(TValue), null, (owner, value) => set((T)owner, (TValue)value!)));
        return this;
    }
}
