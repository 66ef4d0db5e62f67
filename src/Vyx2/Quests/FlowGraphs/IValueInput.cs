namespace Vyx2.Quests;

/// <summary>A <see cref="ValueInput{T}"/> for those who do not know its type.</summary>
public interface IValueInput : IPort
{
    Type Type { get; }

    /// <summary>Whether it has no default.</summary>
    bool IsRequired { get; }

    void Fill(object? value);

    /// <summary>False for an output of another type.</summary>
    bool TryJoin(IPort output);
}
