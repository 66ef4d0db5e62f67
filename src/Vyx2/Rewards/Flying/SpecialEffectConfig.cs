namespace Vyx2.Rewards;

/// <summary>How rewards fly to the top bar. Lengths are units of the canvas.</summary>
public sealed class SpecialEffectConfig : ConfigAsset
{
    /// <summary>The maximum number of flying objects for fame. The next two properties say the same for coins and diamonds.</summary>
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

    /// <summary>The greatest distance that an object moves in the burst.</summary>
    public float StartRadius { get; set; }

    public AnimationSequence AnimationSequences { get; set; } = new();

    /// <summary>The movement of one object. The curves run over seconds, and each object follows its own path between their bounds.</summary>
    [Authored]
    public sealed class AnimationSequence
    {
        public float AnimationLength { get; set; }

        /// <summary>The duration of the burst in seconds. The flight to the counter begins after it.</summary>
        public float StartDelay { get; set; }

        public MinMaxCurve ObjectSize { get; set; } = new();

        public MinMaxCurve AxisX { get; set; } = new();

        public MinMaxCurve AxisY { get; set; } = new();
    }
}
