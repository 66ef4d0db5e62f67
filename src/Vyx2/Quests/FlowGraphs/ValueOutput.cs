namespace Vyx2.Quests;

/// <summary>A value that a unit provides. It is calculated each time it is read.</summary>
public sealed class ValueOutput<T>(Func<T> read) : IPort
{
    public T Value => read();
}
