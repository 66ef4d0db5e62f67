namespace Zephra.UI;

/// <summary>Hands out the object layers reserved for objects inside the UI, one for each use, from the last layer down.</summary>
internal sealed class CameraLayers
{
    private const int Last = 31;

    private static readonly StaticState<CameraLayers> Current = new(() => new CameraLayers());

    private readonly bool[] isUsed = new bool[GameConfig.Instance?.NumRenderToTextureLayers ?? 0];

    public static CameraLayers Instance => Current.Value;

    /// <summary>Reserves a layer; null if all are in use.</summary>
    public int? Take()
    {
        var free = Array.IndexOf(isUsed, false);
        if (free < 0)
            return null;

        isUsed[free] = true;
        return Last - free;
    }

    public void Return(int layer) => isUsed[Last - layer] = false;
}
