/*
 * Tells SceneEventHandler what to do; it acts on CHANGE_SCENE alone.
 */
namespace Zephra.UI;

public enum SceneEventType
{
    CHANGE_SCENE = 0,
}
