namespace Vyx2.Quests;

/// <summary>Shows the shields, which block clicks. Holes of earlier steps are closed.</summary>
public sealed class ShowClickShield : ActionUnit
{
    protected override void Run()
    {
        ShieldManager.Instance.ClearHoles();
        _ = ShieldManager.Instance.Open();
    }
}
