namespace Vyx2.Quests;

public sealed class PointRewards
{
    /// <summary>The name of a currency, such as "soft" or "hard".</summary>
    public string Type { get; set; } = "";

    public int Amount { get; set; }
}
