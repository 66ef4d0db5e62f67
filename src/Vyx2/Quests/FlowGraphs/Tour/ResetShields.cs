namespace Vyx2.Quests;

/// <summary>Leaves only the holes that are always there.</summary>
public sealed class ResetShields : ActionUnit
{
    protected override void Run() => ShieldManager.Instance.ResetShields();
}
