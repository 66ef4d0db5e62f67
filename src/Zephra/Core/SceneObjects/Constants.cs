/*
 * Shares camera and layer values; the UI mask also serves to recognise an existing UI camera.
 */
using System.Numerics;

namespace Zephra.Core;

public static class Constants
{
    public const int UICameraCullingMask = 1 << LayerTable.UI;
    public const int DefaultCameraCullingMask = 23;
    public const string UILayerName = "UI";

    public static readonly Vector3 DefaultCameraPosition = new(0f, 0f, -10f);
}
