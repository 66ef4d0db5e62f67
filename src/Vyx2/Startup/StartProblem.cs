namespace Vyx2.Startup;

/// <summary>The reason why the game cannot start, for the error scene.</summary>
/// <param name="Text">The text key of the explanation.</param>
/// <param name="Place">The folder or the host that it is about, as it is shown to the player.</param>
public sealed record StartProblem(string Text, string Place)
{
    private static readonly StaticState<StartProblem?> Current = new(static () => null);

    /// <summary>Null if none is known. If there is one before the start, the game does not even try.</summary>
    public static StartProblem? Found
    {
        get => Current.Value;
        set => Current.Value = value;
    }
}
