using Engine.Skeletons;

namespace Vyx2.Avatars;

/// <summary>Calculates the maximum size of an avatar's texture for the current screen.</summary>
internal static class SkinTextures
{
    private const int Largest = 2048;
    private const float ReferenceDpi = 200f;

    public static PackOptions ForRepack => new(SizeFor(screenHeights: 2f), Gap: 4);

    public static PackOptions ForBake => new(SizeFor(screenHeights: 0.9f), Gap: 2);

    private static int SizeFor(float screenHeights) => VYXMath.ClosestPowerOfTwo(
        Math.Min(Largest, (int)MathF.Round(MathF.Sqrt(ReferenceDpi / App.Screen.PixelsPerInch) * screenHeights * App.Screen.Height)));
}
