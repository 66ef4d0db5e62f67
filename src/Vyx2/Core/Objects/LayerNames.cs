/*
 * Names layers by constant texts. A lookup by name depends on the exact spelling, spaces included:
 * "UGC Viewer" is written with one, "ProfilePopup" without.
 */
namespace Vyx2.Core;

public static class LayerNames
{
    public const string VYX2_GENERIC_0 = "VYX2 Generic 0";
    public const string VYX2_GENERIC_1 = "VYX2 Generic 1";
    public const string VYX2_GENERIC_2 = "VYX2 Generic 2";
    public const string VYX2_GENERIC_3 = "VYX2 Generic 3";
    public const string VYX2_GENERIC_4 = "VYX2 Generic 4";
    public const string VYX2_GENERIC_5 = "VYX2 Generic 5";
    public const string VYX2_GENERIC_6 = "VYX2 Generic 6";
    public const string UGC_Viewer = "UGC Viewer";
    public const string ProfilePopup = "ProfilePopup";
}
