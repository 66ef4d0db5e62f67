/*
 * Tells receivers of an OffScreenIndicatorEvent what happened or is wanted.
 */
namespace Vyx2.Hud;

public enum OffScreenIndicatorEventType
{
    Clicked = 0,
    FollowObject = 1,
}
