namespace Vyx2.Quests;

/// <summary>A <see cref="ValueInput{T}"/> whose type is not known at compile time.</summary>
public interface IValueInput : IPort
{
    Type Type { get; }

    /// <summary>Whether a value must be given, because there is no default.</summary>
    bool IsRequired { get; }

    void Fill(object? value);

    /// <summary>Connects the input with an output. Returns false if the output has another type.</summary>
    bool TryJoin(IPort output);
}
