using Vyx2.Account;

namespace Vyx2.Shops;

/// <summary>Shows some objects only to members and others only to non-members. Checked once, when the component is created.</summary>
public sealed class VipBasedSceneObjectEnabler : Component
{
    [Authored]
    private SceneObject[] ActiveObjectsForVIPs { get; set; } = [];

    [Authored]
    private SceneObject[] InactiveObjectsForVIPs { get; set; } = [];

    protected override void OnCreated()
    {
        var isMember = Current.Profile?.IsMember == true;
        foreach (var shown in ActiveObjectsForVIPs)
            shown.SetActive(isMember);
        foreach (var hidden in InactiveObjectsForVIPs)
            hidden.SetActive(!isMember);
    }
}
