using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>The crown on something that only VIPs can do. It goes and comes with the player's membership.</summary>
public sealed class VIPGating : Component
{
    public VIPGatingEventType Feature { get; set; }

    public static void PutOn(Transform button, VIPGatingEventType feature) =>
        App.Resources.Load<Template>("templates/parts/vip_crown").Instantiate(button).Get<VIPGating>()!.Setup(feature);

    /// <summary>Lets a crown that a layout already has come and go with the membership.</summary>
    public static void TurnInto(Component crown, VIPGatingEventType feature) => crown.SceneObject.AddComponent<VIPGating>().Setup(feature);

    public void Setup(VIPGatingEventType feature)
    {
        Feature = feature;
        Show();
    }

    protected override void OnCreated()
    {
        this.Listen<MembershipEvent>(_ => Show());
        Show();
    }

    private void Show() => SceneObject.SetActive(!ServiceLocator.GetInstance<IVIPGatingController>().ConditionsMet(Feature));
}
