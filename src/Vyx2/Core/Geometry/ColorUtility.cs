/*
 * Mixes two colours equally: channels of 0.2 and 0.6 give 0.4.
 */
namespace Vyx2.Core;

public static class ColorUtility
{
    public static Color MixColors(Color a, Color b) => Color.LerpUnclamped(a, b, 0.5f);
}
