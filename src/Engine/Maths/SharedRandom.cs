namespace Engine;

/// <summary>The generator that the whole game shares. It can be guessed, so it must never give ids or secrets.</summary>
public static class SharedRandom
{
    /// <summary>Both ends may come.</summary>
    public static float Range(float min, float max) => Random.Shared.Range(min, max);

    /// <summary>The upper end never comes.</summary>
    public static int Range(int min, int max) => Random.Shared.Range(min, max);
}
