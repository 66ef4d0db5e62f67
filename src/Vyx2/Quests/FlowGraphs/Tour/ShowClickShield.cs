namespace Vyx2.Quests;

/// <summary>Raises the shields, without the holes of earlier steps.</summary>
public sealed class ShowClickShield : ActionUnit
{
    protected override void Run()
    {
        ShieldManager.Instance.ClearHoles();
        _ = ShieldManager.Instance.Open();
    }
}
