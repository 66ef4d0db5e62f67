namespace Zephra.Social;

/// <summary>Knows which friends are online.</summary>
public sealed class RosterManager
{
    public void Initialize()
    {
    }
}
