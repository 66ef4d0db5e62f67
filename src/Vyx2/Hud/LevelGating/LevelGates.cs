namespace Vyx2.Hud;

/// <summary>The levels that open a feature. The backend reads them from the same file.</summary>
public sealed class LevelGates : ConfigAsset
{
    public int MyHome { get; set; }

    public int MovieStudio { get; set; }

    public int Shapes { get; set; }

    public int Gifting { get; set; }
}
