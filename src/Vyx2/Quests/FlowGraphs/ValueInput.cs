namespace Vyx2.Quests;

/// <summary>A value that a unit needs: that of the joined output, or its own default.</summary>
public sealed class ValueInput<T>(T defaultValue) : IPort
{
    public T Default { get; set; } = defaultValue;

    public ValueOutput<T>? Source { get; set; }

    public T Value => Source is { } source ? source.Value : Default;
}
