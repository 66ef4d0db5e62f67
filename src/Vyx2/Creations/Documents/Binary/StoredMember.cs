namespace Vyx2.Creations;

/// <param name="Get">Reads the member for writing; null for a member that is only read from old documents.</param>
/// <param name="IsOptional">Whether the member is left out if it is null.</param>
internal sealed record StoredMember(string Name, Type Type, Func<object, object?>? Get, Action<object, object?> Set, bool IsOptional = false)
{
    /// <summary>Whether the member names one of the program's classes. Other programs may write an object there, which counts as no name.</summary>
    public bool NamesClass { get; init; }
}
