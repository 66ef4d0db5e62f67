using System.Runtime.CompilerServices;

namespace Vyx2.Creations;

internal delegate ref TValue FieldOf<in TOwner, TValue>(TOwner owner);

/// <summary>What streams call a class, and which members of it they hold, in their order.</summary>
internal class StoredClass(string name, Type type)
{
    public string Name => name;

    public Type Type => type;

    public List<StoredMember> Members { get; } = [];

    /// <summary>
    /// Makes an object with its defaults, which members that are null or of another class then leave alone.
    /// Without it no constructor runs, and such a member fails the read.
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

    /// <summary>A member that is read from old documents and never written.</summary>
    public StoredClass<T> Formerly<TValue>(string name, Action<T, TValue> set)
    {
        Members.Add(new StoredMember(name, typeof(TValue), null, (owner, value) => set((T)owner, (TValue)value!)));
        return this;
    }
}
