/*
 * Names the features behind a level; None has no gate and counts as open.
 */
namespace Vyx2.Hud;

public enum LevelGatedFeature
{
    None = 0,
    MyHome = 1,
    MovieStudio = 2,
    Shapes = 3,
    Gifting = 4,
}
