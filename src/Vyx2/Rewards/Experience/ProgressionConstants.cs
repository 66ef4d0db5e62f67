namespace Vyx2.Rewards;

/// <summary>The backend's names for what players earn.</summary>
public static class ProgressionConstants
{
    public const string FAME = "fame";
    public const string SOFT = "soft";
}
