namespace Engine;

/// <summary>
/// The generator that the whole game shares. Effects seed it anew to repeat themselves, so it must never give ids or secrets.
/// </summary>
public static class SharedRandom
{
    private static readonly StaticState<Random> Generator = new(() => new Random());

    public static void Reseed(int seed) => Generator.Value = new Random(seed);

    /// <summary>Both ends may come.</summary>
    public static float Range(float min, float max) => Generator.Value.Range(min, max);

    /// <summary>The upper end never comes.</summary>
    public static int Range(int min, int max) => Generator.Value.Range(min, max);
}
