namespace Vyx2.Hud;

/// <summary>The levels that unlock features. The backend reads the same file.</summary>
public sealed class LevelGates : ConfigAsset
{
    public int MyHome { get; set; }

    public int MovieStudio { get; set; }

    public int Shapes { get; set; }

    public int Gifting { get; set; }
}
