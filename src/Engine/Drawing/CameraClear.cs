/*
 * Tells Camera.DrawTo whether to fill its viewport first; only Color does.
 */
namespace Engine.Drawing;

public enum CameraClear
{
    Color = 0,
    DepthOnly = 1,
    Nothing = 2,
}
