namespace Vyx2.Quests;

/// <summary>Closes all holes in the shields except those that are always open.</summary>
public sealed class ResetShields : ActionUnit
{
    protected override void Run() => ShieldManager.Instance.ResetShields();
}
