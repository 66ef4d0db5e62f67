namespace Vyx2.Quests;

/// <summary>A value that a unit needs. It comes from the connected output or, if there is none, from the default.</summary>
public sealed class ValueInput<T>(T defaultValue) : IValueInput
{
    public T Default { get; set; } = defaultValue;

    public ValueOutput<T>? Source { get; set; }

    public T Value => Source is { } source ? source.Value : Default;

    public bool IsRequired { get; init; }

    Type IValueInput.Type => typeof(T);

    void IValueInput.Fill(object? value) => Default = (T)value!;

    bool IValueInput.TryJoin(IPort output)
    {
        Source = output as ValueOutput<T>;
        return Source is not null;
    }
}
