namespace Vyx2.Rewards;

/// <summary>How rewards fly to the top bar. Lengths are units of the canvas.</summary>
public sealed class SpecialEffectConfig : ConfigAsset
{
    /// <summary>The most objects of one effect; so are the other caps.</summary>
    public int FameCap { get; set; } = 20;

    public int GlintcointCap { get; set; } = 20;

    public int DiamondCap { get; set; } = 20;

    /// <summary>The amounts that one object can stand for, the smallest first.</summary>
    public List<int> SplitCounters { get; set; } = [];

    public string MainUiTopLoadableId { get; set; } = "";

    public string CoinsAndDiomandsResourceBarLoadableId { get; set; } = "";

    public string FameInstanceId { get; set; } = "";

    public string GlintcoinInstanceId { get; set; } = "";

    public string DiamondInstanceId { get; set; } = "";

    public string FameTemplateAssetBundleKey { get; set; } = "";

    public string GlintcoinTemplateAssetBundleKey { get; set; } = "";

    public string DiamondTemplateAssetBundleKey { get; set; } = "";

    /// <summary>How far the objects burst out.</summary>
    public float StartRadius { get; set; }

    public AnimationSequence AnimationSequences { get; set; } = new();

    /// <summary>The life of one object. The curves count seconds, and each object takes a path of its own between their bounds.</summary>
    [Authored]
    public sealed class AnimationSequence
    {
        public float AnimationLength { get; set; }

        /// <summary>The seconds of the burst, after which the flight begins.</summary>
        public float StartDelay { get; set; }

        public MinMaxCurve ObjectSize { get; set; } = new();

        public MinMaxCurve AxisX { get; set; } = new();

        public MinMaxCurve AxisY { get; set; } = new();
    }
}
