namespace Vyx2.Quests;

/// <summary>Lets the player press everything again.</summary>
public sealed class LowerShields : ActionUnit
{
    protected override void Run() => ShieldManager.Instance.LowerShields();
}
