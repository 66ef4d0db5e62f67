/*
 * Names screen positions; ScreenInfo reports Portrait for a square window too.
 */
namespace Engine;

public enum ScreenOrientation
{
    Portrait = 1,
    LandscapeLeft = 3,
    LandscapeRight = 4,
}
