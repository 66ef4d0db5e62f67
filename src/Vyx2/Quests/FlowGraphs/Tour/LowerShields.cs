namespace Vyx2.Quests;

/// <summary>Removes the shields, so that the player can click everything again.</summary>
public sealed class LowerShields : ActionUnit
{
    protected override void Run() => ShieldManager.Instance.LowerShields();
}
