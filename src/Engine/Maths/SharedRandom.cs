namespace Engine;

/// <summary>Random numbers for the whole game. They can be predicted, so never use them for ids or secrets.</summary>
public static class SharedRandom
{
    /// <summary>A random number from min to max, both included.</summary>
    public static float Range(float min, float max) => Random.Shared.Range(min, max);

    /// <summary>A random whole number from min up to, but not including, max.</summary>
    public static int Range(int min, int max) => Random.Shared.Range(min, max);
}
