namespace Vyx2.Quests;

/// <summary>A value that a unit gives, worked out each time that it is read.</summary>
public sealed class ValueOutput<T>(Func<T> read) : IPort
{
    public T Value => read();
}
