namespace Zephra.UI;

/// <summary>The object layers that are set aside for things shown inside the UI, one for each. They are taken from the last one down.</summary>
internal sealed class CameraLayers
{
    private const int Last = 31;

    private static readonly StaticState<CameraLayers> Current = new(() => new CameraLayers());

    private readonly bool[] isUsed = new bool[GameConfig.Instance?.NumRenderToTextureLayers ?? 0];

    public static CameraLayers Instance => Current.Value;

    /// <summary>Null when all are in use.</summary>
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
